import { RegisterClass } from '../../core/base/RegisterClass';
import { Logger } from '../../core/log/Logger';
import { hostApps } from '../../core/settings';
import { engine } from '../../engine/Engine';
import { hosts } from '../hosts/hosts';
import type { QuickLogin } from '../hosts/QuickSdk';
import type { SDKMgr } from '../SDKMgr';
import { blockScreen } from './blockScreen';
import type { HostOrder } from './HostOrder';
import { insetTop, TALL_SCREEN } from './insetTop';
import { PlatformBridge } from './PlatformBridge';
import { roleRecord } from './roleRecord';

/** A web page of one of the many channels behind QuickSDK. */
@RegisterClass('QuickSdkAdapter')
export class QuickSdkAdapter extends PlatformBridge {
  private isStarted = false;
  private uid = '';
  private username = '';

  private get sdk() {
    return hosts.QuickSDK!;
  }

  override init(manager: SDKMgr): void {
    super.init(manager);
    if (this.isStarted) this.reportReady();
    else this.start();
    this.isStarted = true;
  }

  private start(): void {
    const { productCode, productKey } = hostApps.quick;
    this.sdk.init(productCode, productKey, false, () => {
      Logger.log('QuickSDK初始化完成');
      this.reportReady();
    });
    this.sdk.setLogoutNotification(() => this.reportLogout());
    if (this.sdk.matchMedia?.(TALL_SCREEN).matches) insetTop();
  }

  override login(): void {
    const release = blockScreen();
    this.sdk.login(answer => {
      release();
      this.onLogin(answer);
    });
  }

  private onLogin({ status, message, data }: QuickLogin): void {
    if (!status || !data) {
      Logger.log('QuickSDK登录失败', message);
      this.reportLoginFailure({ errMsg: message });
      return;
    }
    const channel = String(this.sdk.channelCode ?? '');
    this.uid = String(data.uid);
    this.username = data.username ?? '';
    $log.setComm({ channel });
    this.reportLogin({ s_uid: this.uid, app_id: channel, hostToken: data.token });
  }

  override logout(): void {
    this.sdk.logout();
    this.reportLogout();
  }

  override pay(text: string): void {
    const order: HostOrder = JSON.parse(text);
    const wanted = {
      productCode: hostApps.quick.productCode,
      uid: this.uid,
      username: this.username,
      userRoleId: String(order.playerId),
      userRoleName: order.name,
      serverId: order.serverId,
      userServer: order.serverName,
      userLevel: order.level,
      cpOrderNo: order.orderId,
      amount: String(order.itemPrice),
      subject: order.itemName,
      desc: order.itemDesc,
      callbackUrl: '',
      goodsId: order.itemSDKId,
      count: 1,
      goodsUnit: 1,
      quantifier: '个',
    };
    this.sdk.pay(JSON.stringify(wanted), answer => Logger.log('下单通知', answer));
  }

  override roleCreated(): void {
    this.reportRole(true);
  }

  override roleEntered(): void {
    this.reportRole(false);
  }

  private reportRole(isNew: boolean): void {
    this.sdk.uploadGameRoleInfo(JSON.stringify(roleRecord(isNew, this.uid, this.username)));
  }

  override restart(): void {
    engine.restart();
  }

  override exitGame(): void {
    engine.end();
  }
}
