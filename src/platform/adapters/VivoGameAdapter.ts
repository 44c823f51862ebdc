import { RegisterClass } from '../../core/base/RegisterClass';
import { Logger } from '../../core/log/Logger';
import { toast } from '../../core/open/toast';
import { hostApps } from '../../core/settings';
import { engine } from '../../engine/Engine';
import { md5 } from '../../net/session/md5';
import type { HostError } from '../hosts/HostCall';
import { hosts } from '../hosts/hosts';
import { blockScreen } from './blockScreen';
import type { HostOrder } from './HostOrder';
import { insetTop } from './insetTop';
import { ReadyAdapter } from './ReadyAdapter';
import { roleRecord } from './roleRecord';

/** The first version of the host that lets players log in. */
const LOGIN_VERSION = 1063;
const DESIGN_WIDTH = 720;

/** A quick game of vivo. */
@RegisterClass('VivoGameAdapter')
export class VivoGameAdapter extends ReadyAdapter {
  private get qg() {
    return hosts.qg!;
  }

  protected override start(): void {
    const { qg } = this;
    qg.setKeepScreenOn?.({ keepScreenOn: true, success: () => Logger.log('屏幕常亮') });
    qg.onUpdateReady?.(state => state === 1 && qg.applyUpdate?.());
    const { screenWidth = DESIGN_WIDTH } = qg.getSystemInfoSync();
    const menuHeight = Math.round((DESIGN_WIDTH / screenWidth) * (qg.getMenuButtonBoundingClientRect?.().height ?? 0));
    insetTop(menuHeight > 1 ? menuHeight : undefined);
    qg.reportMonitor?.('game_start');
  }

  override login(): void {
    const { platformVersionCode = 0 } = this.qg.getSystemInfoSync();
    if (!this.qg.login || platformVersionCode < LOGIN_VERSION) {
      this.onLoginFailed({ errMsg: '当前版本过低，请更新后再试' });
      return;
    }
    const release = blockScreen();
    this.qg.login({
      success: ({ data }) => {
        release();
        if (data?.token) this.reportLogin({ app_id: hostApps.vivo.appId, hostToken: data.token });
        else this.onLoginFailed();
      },
      fail: error => {
        release();
        this.onLoginFailed(error);
      },
    });
  }

  private onLoginFailed(error: HostError = {}): void {
    Logger.log('登录失败', JSON.stringify(error));
    toast.show(error.errMsg || '登录失败');
    this.reportLoginFailure(error);
  }

  override logout(): void {
    Logger.log('logout');
    this.reportLogout();
  }

  override pay(text: string): void {
    const order: HostOrder = JSON.parse(text);
    const { appId, notifyUrl } = hostApps.vivo;
    const params = {
      appId,
      cpOrderNumber: order.orderId,
      notifyUrl,
      orderAmount: Math.round(order.itemPrice * 100), // fen
      productDesc: order.itemDesc,
      productName: order.itemName,
    };
    this.qg.pay({
      orderInfo: JSON.stringify({ ...params, vivoSignature: signatureOf(params) }),
      success: result => {
        Logger.log('支付成功');
        $log.payCall({ orderId: String(result) });
      },
      fail: () => Logger.log('支付失败'),
    });
  }

  override roleCreated(): void {
    this.qg.reportMonitor?.('role', roleRecord(true, '', ''));
  }

  override share(): void {
    this.qg.share?.({});
  }

  override exitGame(): void {
    engine.end();
  }
}

function signatureOf(params: Readonly<Record<string, string | number>>): string {
  const pairs = Object.keys(params)
    .sort()
    .map(name => `${name}=${params[name]}`);
  return md5(`${pairs.join('&')}&${hostApps.vivo.appSecret.toLowerCase()}`);
}
