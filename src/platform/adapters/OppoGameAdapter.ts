import { RegisterClass } from '../../core/base/RegisterClass';
import { Logger } from '../../core/log/Logger';
import { toast } from '../../core/open/toast';
import { hostApps } from '../../core/settings';
import { drivers } from '../../engine/drivers';
import { engine } from '../../engine/Engine';
import { HostType } from '../../net/web/HostType';
import { readAnswer } from '../../net/web/readAnswer';
import { WebApi } from '../../net/web/WebApi';
import { webParams } from '../../net/web/webParams';
import type { AdRequest } from '../AdPlacement';
import { hosts } from '../hosts/hosts';
import type { QgLogin } from '../hosts/QgHost';
import { blockScreen } from './blockScreen';
import type { HostOrder } from './HostOrder';
import { insetTop } from './insetTop';
import { noteOrder } from './noteOrder';
import { ReadyAdapter } from './ReadyAdapter';
import { RewardedAds } from './RewardedAds';

/** Milliseconds. */
const UPDATE_CHECK = 3500;

/** How often the player was asked about the shortcut is kept here. */
const SHORTCUT_KEY = '_shortcut_';
const SHORTCUT_ASKS = 2;

interface SignedOrder {
  code?: number;
  data?: { time: string | number; paySign?: string; orderNo: string };
}

/** A quick game of OPPO. */
@RegisterClass('OppoGameAdapter')
export class OppoGameAdapter extends ReadyAdapter {
  private ads?: RewardedAds;
  /** Secret. */
  private token = '';

  private get qg() {
    return hosts.qg!;
  }

  protected override start(): void {
    this.ads = new RewardedAds(this.manager, unit => this.qg.createRewardedVideoAd(unit), true);
    drivers.clock.setTimeout(() => this.checkUpdate(), UPDATE_CHECK);
    this.qg.reportMonitor?.('game_scene', {});
    if ($android) insetTop();
  }

  private checkUpdate(): void {
    const update = this.qg.getUpdateManager?.();
    update?.onUpdateReady(() => this.ask('更新提示', '新版本已经准备好，是否重启应用？', () => update.applyUpdate()));
  }

  private ask(title: string, content: string, onConfirm?: () => void): void {
    this.qg.showModal({ title, content, success: ({ confirm }) => confirm && onConfirm?.() });
  }

  override login(): void {
    if (!this.qg.login) {
      this.ask('无法登陆', '当前版本过低，请更新后再试');
      this.reportLoginFailure();
      return;
    }
    const release = blockScreen();
    this.qg.login({
      success: answer => {
        release();
        this.onLogin(answer);
      },
      fail: error => {
        release();
        Logger.log('登录失败:', error);
        this.reportLoginFailure(error);
      },
    });
    this.qg.reportMonitor?.('login', {});
  }

  private onLogin({ uid = '', token }: QgLogin): void {
    Logger.log('登录成功:', uid);
    this.token = token ?? '';
    if (token) this.reportLogin({ s_uid: String(uid), hostToken: token });
    else this.reportLoginFailure();
  }

  /** The order centre makes an order of the host's own. */
  override pay(text: string): void {
    const order: HostOrder = JSON.parse(text);
    const params = webParams({
      action: 'oppoPay',
      token: this.token,
      time: drivers.clock.now(),
      productName: order.itemName,
      productDesc: order.itemDesc,
      price: order.itemPrice,
      orderId: order.orderId,
      payChannel: $pf('payChannel', 'oppo'),
      platformVersionCode: this.qg.getSystemInfoSync().platformVersionCode ?? 0,
    });
    const release = blockScreen();
    const isAwaited = noteOrder(order);
    WebApi.get(HostType.Pay, params, (_, text) => {
      release();
      if (!isAwaited()) return;
      const { code, data } = readAnswer<SignedOrder>(text) ?? {};
      if (code === 200 && data) this.payOrder(data);
      else toast.show('创建订单失败!');
    });
  }

  private payOrder({ time, paySign = '', orderNo }: NonNullable<SignedOrder['data']>): void {
    this.qg.pay({
      appId: hostApps.oppo.appId,
      token: this.token,
      timestamp: Number(time),
      paySign,
      orderNo,
      success: () => Logger.log('支付成功', orderNo),
      fail: error => Logger.log('支付失败', error),
    });
  }

  /** Offers to put the game on the home screen. */
  override roleEntered(): void {
    const asked = Number(drivers.storage.get(SHORTCUT_KEY)) || 0;
    if (asked >= SHORTCUT_ASKS) return;
    this.qg.hasShortcutInstalled?.({
      success: isInstalled => {
        drivers.storage.set(SHORTCUT_KEY, String(asked + 1));
        if (!isInstalled) this.ask('好运', '添加到桌面，下次进入更方便', () => this.installShortcut());
      },
    });
  }

  private installShortcut(): void {
    this.qg.installShortcut?.({ success: () => drivers.storage.set(SHORTCUT_KEY, String(SHORTCUT_ASKS)) });
  }

  override playAds(request: AdRequest): void {
    this.ads?.show(request);
  }

  override restart(): void {
    engine.restart();
  }

  override exitGame(): void {
    engine.end();
  }
}
