import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import { ConfigUtil } from '../../core/config/ConfigUtil';
import { scheduleOf } from '../../core/open/FeatureScheduleTable';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { TimeMgr } from '../../core/time/TimeMgr';
import { TimerMgr } from '../../core/time/TimerMgr';
import type { ArenaLevel } from '../../data/ArenaLevel';
import { BattleType } from '../../data/BattleType';
import { FeatureId } from '../../data/FeatureId';
import { RankType } from '../../data/RankType';
import { RedDotKey } from '../../data/RedDotKey';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { CrossDuelModuleEventType } from './CrossDuelModuleEventType';
import { CrossDuelProxy } from './CrossDuelProxy';
import { DuelArena } from './DuelArena';
import { DuelHallTab } from './DuelHallTab';
import type { FightScores } from './DuelMsg';
import { openDuelHall } from './openDuelHall';
import { nextWeekStart } from './season';

const BUY_LIMIT = 10;

/** The weekly arena for the best players of several servers. The server says who takes part, and in which division. */
@RegisterManager
@RegisterClass('CrossDuelModule')
export class CrossDuelModule extends DuelArena {
  static get Ins() {
    return single(CrossDuelModule);
  }

  private _inWar?: boolean;
  private _warType?: ArenaLevel;
  /** For this week. */
  private infoRequested = false;
  /** Zoned; 0 when it has to be worked out anew. */
  private weekEnd = 0;
  private timer = 0;

  constructor() {
    super({
      feature: FeatureId.CrossDuel,
      battleType: BattleType.CrossDuel,
      rankType: RankType.CrossDuelRank,
      dot: RedDotKey.CrossDuel,
      name: '跨服斗法',
      ticketKey: 'crossDuelTicket',
    });
  }

  protected override readonly openView = (): void => openDuelHall(DuelHallTab.CrossDuel);

  override onLogin(): void {
    super.onLogin();
    this.requestInfo();
    TimerMgr.Ins.remove(this.timer);
    this.timer = TimerMgr.Ins.loop(1, () => this.onTick());
  }

  override onLogout(): void {
    super.onLogout();
    TimerMgr.Ins.remove(this.timer);
    this.infoRequested = false;
    this.weekEnd = 0;
    this._inWar = undefined;
    this._warType = undefined;
  }

  override onReset(): void {
    super.onReset();
    this.infoRequested = false;
    this.requestInfo(!this.rivals);
  }

  /** Once a week, as soon as the contest takes place. `autoRefresh` also asks whom the player may challenge. */
  requestInfo(autoRefresh = true): void {
    if (this.infoRequested || !this.isRunning) return;
    this.infoRequested = true;
    CrossDuelProxy.Ins.getInfo([{ autoRefresh }]);
  }

  /** Open for the player, and at this hour. */
  get isRunning(): boolean {
    const { allow, isOpen = false } = FunctionOpenMgr.Ins.getOpenTimeInfo(FeatureId.CrossDuel);
    return allow && isOpen;
  }

  /** Why the player can't enter; empty when they can. */
  get refusal(): string {
    const { allow, ext } = FunctionOpenMgr.Ins.checkOpen(FeatureId.CrossDuel, false);
    if (!allow) return ext.tip ?? '';
    if (!this.isRunning) return '跨服斗法尚未开启';
    return this.inWar ? '' : `未获得参赛资格，需斗法大会排名前${ConfigUtil.getConfig('crossDuelQualifyRank')}名`;
  }

  private onTick(): void {
    const now = TimeMgr.Ins.serverTime(false);
    this.weekEnd ||= nextWeekStart(now, scheduleOf(FeatureId.CrossDuel)[0]?.[0] ?? [1]);
    if (now > this.weekEnd + 1) {
      this.weekEnd = 0;
      this.infoRequested = false;
    }
    this.requestInfo();
  }

  // ---------------------------------------------------------------- the player's part in it

  /** Nothing before the server has said it. */
  get inWar(): boolean | undefined {
    return this._inWar;
  }

  set inWar(inWar: boolean | undefined) {
    if (inWar === this._inWar) return;
    this._inWar = inWar;
    RedDotMgr.Ins.refreshDot(RedDotKey.CrossDuel);
    this.emit(CrossDuelModuleEventType.InWarChanged);
  }

  get warType(): ArenaLevel | undefined {
    return this._warType;
  }

  set warType(warType: ArenaLevel | undefined) {
    if (warType === this._warType) return;
    this._warType = warType;
    this.emit(CrossDuelModuleEventType.WarTypeChanged);
  }

  /** Challenges that the player may buy in a day. */
  get buyLimit(): number {
    return Number(ConfigUtil.getConfig('crossDuelBuyLimit')) || BUY_LIMIT;
  }

  /** Challenges are left. */
  override checkRedDot(): boolean {
    return this.inWar === true && (this.info?.times ?? 0) > 0;
  }

  override get extInfo(): FightScores | undefined {
    return super.extInfo;
  }

  override set extInfo(extInfo: FightScores | undefined) {
    super.extInfo = extInfo;
    this.emit(CrossDuelModuleEventType.ExtInfoChanged);
  }

  override get skipBattle(): boolean {
    return super.skipBattle;
  }

  override set skipBattle(skip: boolean) {
    if (skip === this.skipBattle) return;
    super.skipBattle = skip;
    this.emit(CrossDuelModuleEventType.SkipBattleChanged);
  }
}
