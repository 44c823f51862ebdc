import { RegisterClass } from '../../core/base/RegisterClass';
import { toast } from '../../core/open/toast';
import { DialogResult } from '../../data/GameConst';
import { os2Id } from '../../data/PlatformType';
import { system } from '../../engine/system';
import type { AdRequest } from '../AdPlacement';
import type { HostCommand, HostMessage } from '../CmdType';
import type { HostLogin } from '../HostLogin';
import type { HostError } from '../hosts/HostCall';
import type { SDKMgr } from '../SDKMgr';

/** The game's way to one host. What a host doesn't offer does nothing, and callbacks then never come. */
@RegisterClass('PlatformBridge')
export class PlatformBridge {
  protected manager!: SDKMgr;

  /** At each start of the login. The host answers "initCB" when it is ready. */
  init(manager: SDKMgr): void {
    this.manager = manager;
  }

  /** Answers "loginCB". */
  login(): void {}
  /** Back to the game's login; nothing of the session may stay. */
  resetSession(): void {}
  /** Lets the player choose another account of the host. */
  switchAccount(): void {}
  /** Of the account. */
  logout(): void {}

  /** `order` is JSON. */
  pay(_order: string): void {}
  /** The server has the money. */
  payOk(orderId: string): void {
    $log.paySucc({ orderId });
  }

  // What the host may want to know of the player.
  roleCreated(): void {}
  roleEntered(): void {}
  lv_up(): void {}
  /** With the name before. */
  name_up(_name: string): void {}

  share(_data?: object): void {}
  shareExt(_data: object): void {}
  copyText(_text: string, _callback?: (isCopied: boolean) => void): void {}
  openURL(_url: string): void {}
  vibrate(): void {}
  cmd(_message: HostCommand, _callback?: (answer: HostMessage) => void): void {}

  loadAds(): void {}
  /** `SDKMgr` announces `AdReward` when the player has earned it. */
  playAds(_request: AdRequest): void {}

  /** Starts a game of the host's own. */
  minGame(_data: object): void {}

  restart(): void {}
  exitGame(): void {}
  /** The game's files are on their way. */
  loading(): void {}
  onShow(): void {}
  onHide(): void {}

  /** By `os2Id`. */
  getOsId(): number {
    return os2Id[system.osName] ?? os2Id['']!;
  }

  /** Where the host's own messages come in. */
  callJS(_name: string, [message]: [HostMessage, ...unknown[]]): void {
    if (message.kind === 'showMsg') toast.show(String(message.data ?? ''));
  }

  protected reportReady(): void {
    this.manager.jscb('initCB', { method: 'initCB' });
  }

  protected reportLogin(login: Omit<HostLogin, 'resultCode'>): void {
    this.manager.jscb('loginCB', { resultCode: 0, ...login });
  }

  protected reportLogout(): void {
    this.manager.jscb('logoutCB', {});
  }

  protected reportLoginFailure({ errno, errCode, errMsg = '' }: HostError = {}): void {
    this.manager.jscb('loginCB', { resultCode: DialogResult.Error, err: errno || errCode || -1, errMsg });
  }
}
