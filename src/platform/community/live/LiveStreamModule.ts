import { SystemProxy } from '../../../boot/session/SystemProxy';
import { BaseManager } from '../../../core/base/BaseManager';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { RegisterManager } from '../../../core/base/RegisterManager';
import { single } from '../../../core/base/single';
import { toast } from '../../../core/open/toast';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { TimerMgr } from '../../../core/time/TimerMgr';
import { ResultText } from '../../../data/GameConst';
import { RedDotKey } from '../../../data/RedDotKey';
import { Switch } from '../../../data/SwitchKey';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import type { HostCommand, HostMessage } from '../../CmdType';
import { SDKMgr } from '../../SDKMgr';
import { isOn } from '../communitySwitches';
import { isPosterNew } from '../posterSeen';
import { LiveStreamEventType } from './LiveStreamEventType';

/** Seconds. */
const LOOK_AGAIN = 60;

/** `reserveState` of who has a place. */
const RESERVED = 2;
/** What the host says to a reservation: the player has one now. */
const RESERVED_NOW = 6;

const reserveTexts: Readonly<Record<number, string>> = {
  1: '取消前往直播间',
  2: '前往直播间',
  3: '直播已取消',
  4: '直播已结束',
  [RESERVED_NOW]: '预约成功',
  7: '取消预约成功',
  10: '直播预约已过期',
};

/** Set by a page that streams the game itself. */
const page = globalThis as { isLiveStream?: unknown };

/** Streams of the game at its host: the player's own, and an official one that they can reserve. */
@RegisterManager
@RegisterClass('LiveStreamModule')
export class LiveStreamModule extends BaseManager {
  static get Ins() {
    return single(LiveStreamModule);
  }

  /** Of the announced stream; "" without one. */
  roomId = '';
  reserveState = 0;
  /** Server seconds. */
  liveStartTime = 0;
  canBroadcast = false;
  /** The host's reason. */
  broadcastDenyText = '';
  private timerId = 0;
  /** Counts the logins: what the host answers later is meant for another player. */
  private session = 0;

  private get isOn(): boolean {
    return isOn(Switch.LiveStream);
  }

  get isReserved(): boolean {
    return this.reserveState === RESERVED;
  }

  get hasBegun(): boolean {
    return TimeMgr.Ins.serverTime() >= this.liveStartTime;
  }

  /** 1 while the player streams. Each heartbeat tells it, so it can't wait for a host that answers later. */
  get liveFlag(): number {
    if (page.isLiveStream) return 1;
    let isLive = false;
    if (this.isOn) {
      SDKMgr.Ins.sdk.cmd({ kind: 'LiveState' }, answer => {
        isLive = answer.isLive === true;
      });
    }
    return Number(isLive);
  }

  override onLogin(): void {
    this.queryLiveInfo();
    if (this.isOn) this.timerId = TimerMgr.Ins.loop(LOOK_AGAIN, () => RedDotMgr.Ins.refreshDot(RedDotKey.LiveReserve));
    this.linkDots();
    if (this.isOn) this.askWhetherAllowed();
  }

  override onLogout(): void {
    this.session++;
    TimerMgr.Ins.remove(this.timerId);
    this.timerId = 0;
    this.roomId = this.broadcastDenyText = '';
    this.reserveState = this.liveStartTime = 0;
    this.canBroadcast = false;
  }

  override onReset(): void {
    this.queryLiveInfo();
  }

  private linkDots(): void {
    const { RolePlatform, CommunityWelfare, LiveStreamActive, LiveStreamDaily, LiveReserve } = RedDotKey;
    const dots = RedDotMgr.Ins;
    dots.addDotChildren(RolePlatform, [CommunityWelfare, LiveStreamActive]);
    dots.addDotChildren(LiveStreamActive, LiveReserve);
    if (isOn(Switch.GameCircleEntry)) dots.addDotChildren(RedDotKey.GameCircle, RedDotKey.CommunityTasks);
    if (isOn(Switch.CommunityPosterTab)) {
      dots.addDotChildren(CommunityWelfare, LiveStreamDaily);
      dots.registerDotCheck(LiveStreamDaily, isPosterNew);
      dots.refreshDot(LiveStreamDaily);
    }
    dots.registerDotCheck(LiveReserve, () => this.liveStartTime >= TimeMgr.Ins.serverTime());
    dots.refreshDot(LiveReserve);
  }

  /** Which stream is announced, and whether the player has a place. */
  queryLiveInfo(): void {
    if (!this.isOn) return;
    this.ask({ kind: 'LiveInfo' }, ({ data }) => {
      const { roomId = '', status, startTime } = Object(data);
      this.roomId = String(roomId);
      this.reserveState = Number(status) || 0;
      this.liveStartTime = Number.parseInt(startTime, 10) || 0;
      RedDotMgr.Ins.refreshDot(RedDotKey.LiveReserve);
    });
  }

  private askWhetherAllowed(): void {
    const refuse = ({ msg = '' }: HostMessage) => {
      this.canBroadcast = false;
      this.broadcastDenyText = msg;
    };
    this.ask(
      { kind: 'LiveCheck' },
      () => {
        this.canBroadcast = true;
        this.broadcastDenyText = '';
      },
      refuse,
    );
  }

  startBroadcast(): void {
    if (!this.canBroadcast) {
      toast.show(this.broadcastDenyText || '暂时无法开播');
      return;
    }
    this.ask({ kind: 'StartLive' }, () => {
      SystemProxy.Ins.ping({ liveState: 1 });
      toast.show('开播成功');
    });
  }

  reserveLive(): void {
    this.ask({ kind: 'ReserveLive', roomId: this.roomId }, ({ data }) => {
      const state = Number(Object(data).state);
      const text = reserveTexts[state];
      if (text) toast.show(text);
      if (state !== RESERVED_NOW) return;
      this.reserveState = RESERVED;
      this.emit(LiveStreamEventType.LiveReserved);
    });
  }

  private ask(command: HostCommand, onSuccess: (answer: HostMessage) => void, onFailure?: typeof onSuccess): void {
    const { session } = this;
    SDKMgr.Ins.sdk.cmd(command, answer => {
      if (session !== this.session) return;
      if (answer.status === ResultText.Success) onSuccess(answer);
      else onFailure?.(answer);
    });
  }
}
