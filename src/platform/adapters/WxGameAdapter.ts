import { RegisterClass } from '../../core/base/RegisterClass';
import { drivers } from '../../engine/drivers';
import type { Node } from '../../engine/Node';
import type { AdRequest } from '../AdPlacement';
import type { HostMessage } from '../CmdType';
import { hosts } from '../hosts/hosts';
import type { HostButton, ShareCard } from '../hosts/WxHost';
import { SDKEventType } from '../SDKEventType';
import { askToExit } from './askToExit';
import { blockScreen } from './blockScreen';
import type { HostOrder } from './HostOrder';
import { ReadyAdapter } from './ReadyAdapter';
import { RewardedAds } from './RewardedAds';
import { rectInWindow } from './rectInWindow';
import { wxMessages } from './wxMessages';
import { payByMidas, payByMiniProgram } from './wxPay';

/** Milliseconds. */
const FIRST_UPDATE_CHECK = 3500;
const UPDATE_CHECK_PAUSE = 360_000;

/** A mini game of WeChat or QQ. */
@RegisterClass('WxGameAdapter')
export class WxGameAdapter extends ReadyAdapter {
  private ads?: RewardedAds;
  private isUpdateReady = false;
  private updateChecks = 0;
  private isShareReady = false;

  private get wx() {
    return hosts.wx!;
  }

  protected override start(): void {
    this.ads = new RewardedAds(this.manager, unit => this.wx.createRewardedVideoAd(unit));
    this.wx.showShareMenu?.({ withShareTicket: true, menus: ['shareAppMessage', 'shareTimeline'] });
    drivers.clock.setTimeout(() => this.checkUpdate(), FIRST_UPDATE_CHECK);
  }

  // ---------------------------------------------------------------- new versions

  /** Again and again until there is one. The host forgets no listener, so only the latest check reacts. */
  private checkUpdate(): void {
    const update = this.wx.getUpdateManager?.();
    if (!update || this.isUpdateReady) return;
    const check = ++this.updateChecks;
    const ifLatest = (run: () => void) => () => check === this.updateChecks && run();
    update.onUpdateReady(
      ifLatest(() => {
        this.isUpdateReady = true;
        this.showModal('新版本已经准备好，是否重启应用？', '更新提示', () => update.applyUpdate());
      }),
    );
    update.onUpdateFailed(ifLatest(() => this.showModal('新版本下载失败，请检查网络', '检查错误')));
    drivers.clock.setTimeout(() => this.checkUpdate(), UPDATE_CHECK_PAUSE);
  }

  showModal(content: string, title = '提示', onConfirm?: () => void): void {
    this.wx.showModal({ title, content, success: ({ confirm }) => confirm && onConfirm?.() });
  }

  // ---------------------------------------------------------------- login and payment

  override login(): void {
    this.prepareShare();
    const release = blockScreen();
    this.wx.login({
      success: ({ code }) => {
        release();
        this.reportLogin({ app_id: $wxappid(), hostToken: code });
      },
      fail: error => {
        release();
        this.reportLoginFailure(error);
      },
    });
  }

  override pay(text: string): void {
    const order: HostOrder = JSON.parse(text);
    if ($ios) payByMiniProgram(this.wx, order);
    else payByMidas(this.wx, order);
  }

  // ---------------------------------------------------------------- sharing

  /** The player may also share by the host's own menu. */
  private prepareShare(): void {
    if (!this.isShareReady) this.wx.onShareAppMessage?.(shareCard);
    this.isShareReady = true;
  }

  override share(): void {
    this.wx.shareAppMessage?.(shareCard());
  }

  override copyText(text: string, callback?: (isCopied: boolean) => void): void {
    this.wx.setClipboardData?.({ data: text, success: () => callback?.(true) });
  }

  // ---------------------------------------------------------------- adverts

  override loadAds(): void {
    this.manager.emit(SDKEventType.AdLoad);
  }

  override playAds(request: AdRequest): void {
    this.ads?.show(request);
  }

  // ---------------------------------------------------------------- the rest

  /** Customer service. */
  kefu(): void {
    $log.info('kefu');
    this.wx.openCustomerServiceConversation?.({});
  }

  override vibrate(): void {
    this.wx.vibrateShort?.({ type: 'medium' });
  }

  override restart(): void {
    this.wx.restartMiniProgram?.({});
  }

  override exitGame(): void {
    askToExit(() => this.wx.exitMiniProgram?.({}));
  }

  /** An invisible button of the host over the node, for what only its own buttons may ask. */
  createHostButton(node: Node): HostButton | undefined {
    const place = rectInWindow(node, this.wx.getSystemInfoSync().windowWidth);
    const style = { ...place, fontSize: 22, color: 'ffffff' };
    const button = $QQ ? undefined : this.wx.createUserInfoButton?.({ type: 'text', text: '', style });
    button?.show();
    return button;
  }

  /** From the host's own script. */
  override callJS(name: string, args: [HostMessage, ...unknown[]]): void {
    const [message] = args;
    const handle = wxMessages[message.kind ?? ''];
    if (handle) handle(message, this.manager);
    else super.callJS(name, args);
  }
}

function shareCard(): ShareCard {
  return { title: $pf('shareTitle', undefined), imageUrl: $pf('shareImage', undefined) };
}
