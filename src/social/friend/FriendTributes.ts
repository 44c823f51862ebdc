import { TimeMgr } from '../../core/time/TimeMgr';
import { TimerMgr } from '../../core/time/TimerMgr';
import { RedDotKey } from '../../data/RedDotKey';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { RoleModule } from '../../player/RoleModule';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { FriendCircle } from './FriendCircle';
import { FriendModuleEventType } from './FriendModuleEventType';
import {
  CanInfo,
  type CanRecord,
  type FriendCan,
  type FriendServant,
  type PowerInfo,
  type ServantCandidate,
} from './FriendMsg';
import type { FriendProxy } from './FriendProxy';
import { nextPowerIn } from './tribute';

/** Seconds after which the server surely counts a new point of stamina, too. */
const SERVER_DELAY = 2;

/** A tribute that the player holds. */
export interface HeldCan {
  /** Whose it is. */
  readonly roleId: number;
  readonly canInfo: CanInfo;
}

interface TributeInfo {
  cans?: readonly FriendCan[];
  capCans?: readonly CanInfo[];
  powerInfo?: PowerInfo;
  master?: FriendServant;
  servants?: readonly FriendServant[];
}

/** 贡品: the tributes of the friends and of others, what the player holds of them, and the stamina that they cost. */
export abstract class FriendTributes extends FriendCircle {
  protected abstract readonly proxy: FriendProxy;
  /** Of each known player, also of some who are no friends, and the player's own. */
  canList: readonly FriendCan[] = [];
  heldCans: readonly HeldCan[] = [];
  powerInfo?: PowerInfo;
  /** Fights for tributes, the latest first. Nothing until they were asked for. */
  private _records?: readonly CanRecord[];
  private _hasNewRecord = false;
  private dotTimer = 0;
  private powerTimer = 0;

  // The server tells of these, and no screen shows them: spirit servants have a module of their own.
  master?: FriendServant;
  servants: readonly FriendServant[] = [];
  candidates: readonly ServantCandidate[] = [];
  candidateDt = 0;

  override onLogout(): void {
    super.onLogout();
    TimerMgr.Ins.remove(this.dotTimer);
    TimerMgr.Ins.remove(this.powerTimer);
    this.canList = [];
    this.heldCans = [];
    this.powerInfo = this.master = this._records = undefined;
    this.servants = this.candidates = [];
    this.candidateDt = 0;
    this._hasNewRecord = false;
  }

  private get ownId(): number {
    return RoleModule.Ins.info?.roleId ?? 0;
  }

  // ---------------------------------------------------------------- tributes

  getCan(ownerId: number): FriendCan | undefined {
    return this.canList.find(({ roleId }) => roleId === ownerId);
  }

  setTributeInfo({ cans = [], capCans, powerInfo, master, servants = [] }: TributeInfo): void {
    this.canList = cans;
    this.setCapCans(capCans);
    this.setPowerInfo(powerInfo);
    this.master = master;
    this.servants = servants;
  }

  putCan(can: FriendCan): void {
    this.mergeCans([can]);
  }

  /** Those that have changed. */
  mergeCans(cans: readonly FriendCan[]): void {
    for (const can of cans) {
      const place = this.canList.findIndex(({ roleId }) => roleId === can.roleId);
      this.canList = place < 0 ? [...this.canList, can] : this.canList.with(place, can);
    }
    this.onCansChanged();
  }

  /** The same, and others may have taken tributes away from the player. */
  onCanPush(cans: readonly FriendCan[]): void {
    this.mergeCans(cans);
    for (const { roleId, canInfo } of cans) {
      if (canInfo?.roleId === this.ownId) continue;
      const lost = this.heldCans.find(held => held.roleId === roleId && held.canInfo.level === canInfo?.level);
      if (lost) TimerMgr.Ins.once(1, () => this.lose(lost));
    }
  }

  /** Unless the player may open it by now. */
  private lose(lost: HeldCan): void {
    if (!this.heldCans.includes(lost) || TimeMgr.Ins.serverTime() >= lost.canInfo.openDt) return;
    this.heldCans = this.heldCans.filter(held => held !== lost);
    this.onCansChanged();
  }

  /** All that the player holds. In `held`, `roleId` is whose it was. */
  setCapCans(held: readonly CanInfo[] = []): void {
    const { ownId } = this;
    this.heldCans = held.map(({ level, roleId, openDt, refreshDt, totalDt }) => ({
      roleId,
      canInfo: ProtoCodec.create(CanInfo, { level, roleId: ownId, openDt, refreshDt, totalDt }),
    }));
    for (const { canInfo } of this.canList)
      if (canInfo?.roleId === ownId && !this.holds(canInfo.level)) canInfo.roleId = 0;
    this.onCansChanged();
  }

  holds(level: number): boolean {
    return this.heldCans.some(({ canInfo }) => canInfo.level === level);
  }

  /** Their tribute goes too, unless the player occupies it. */
  override removeFriend(roleId: number): void {
    if (!this.getFriend(roleId)) return;
    super.removeFriend(roleId);
    this.canList = this.canList.filter(can => can.roleId !== roleId || can.canInfo?.roleId === this.ownId);
    this.onCansChanged();
  }

  private onCansChanged(): void {
    RedDotMgr.Ins.refreshDot(RedDotKey.FriendTributes);
    this.emit(FriendModuleEventType.CanChanged);
  }

  /** Whether one can be opened or taken, or a fight has to be looked at. Asks again when the next one is due. */
  checkCanDot(): boolean {
    TimerMgr.Ins.remove(this.dotTimer);
    const now = TimeMgr.Ins.serverTime();
    const openTimes = this.heldCans.map(({ canInfo }) => canInfo.openDt);
    const freeTimes = this.canList.flatMap(({ canInfo: can }) =>
      can && can.level > 0 && !can.roleId && !this.holds(can.level) ? can.refreshDt : [],
    );
    const next = Math.min(...openTimes, ...freeTimes);
    if (this._hasNewRecord || next < now) return true;
    if (Number.isFinite(next)) {
      const refresh = () => RedDotMgr.Ins.refreshDot(RedDotKey.FriendTributes);
      this.dotTimer = TimerMgr.Ins.once(next - now + 1, refresh);
    }
    return false;
  }

  // ---------------------------------------------------------------- stamina

  setPowerInfo(powerInfo: PowerInfo | undefined): void {
    this.powerInfo = powerInfo;
    TimerMgr.Ins.remove(this.powerTimer);
    const left = nextPowerIn(powerInfo, TimeMgr.Ins.serverTime());
    if (left) this.powerTimer = TimerMgr.Ins.once(left, () => this.gainPower());
    this.onPowerInfoChanged();
  }

  /** The server says nothing of it unless it is asked. */
  private gainPower(): void {
    if (this.powerInfo) this.powerInfo.power++;
    this.onPowerInfoChanged();
    this.powerTimer = TimerMgr.Ins.once(SERVER_DELAY, () => this.proxy.getTributeInfo());
  }

  private onPowerInfoChanged(): void {
    RedDotMgr.Ins.refreshDot(RedDotKey.SpiritServantCatch);
    this.emit(FriendModuleEventType.PowerInfoChanged);
  }

  // ---------------------------------------------------------------- fights

  get records(): readonly CanRecord[] | undefined {
    return this._records;
  }

  set records(records: readonly CanRecord[] | undefined) {
    this._records = records;
    this.emit(FriendModuleEventType.RecordChanged);
  }

  /** They come one after the other. */
  addRecords(records: readonly CanRecord[] = []): void {
    if (this._records && records.length) this.records = [...records.toReversed(), ...this._records];
  }

  /** Until the player looks at them. */
  get hasNewRecord(): boolean {
    return this._hasNewRecord;
  }

  set hasNewRecord(hasNew: boolean) {
    this._hasNewRecord = hasNew;
    RedDotMgr.Ins.refreshDot(RedDotKey.FriendTributeRecords);
    RedDotMgr.Ins.refreshDot(RedDotKey.FriendTributes);
  }
}
