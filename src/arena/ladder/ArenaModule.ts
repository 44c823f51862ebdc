import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import type { BattleReport, BattleTickets } from '../../net/records/BattleReport';
import { ArenaModuleEventType } from './ArenaModuleEventType';
import type { ArenaSettlement, SArenaInfo, SArenaRival } from './ArenaMsg';

/** An arena in which players fight for each other's places, as the server has last told of it. */
@RegisterManager
@RegisterClass('ArenaModule')
export class ArenaModule extends BaseManager {
  static get Ins() {
    return single(ArenaModule);
  }

  private _info?: SArenaInfo;
  private _opponents: readonly SArenaRival[] = [];
  private _reports: readonly BattleReport[] = [];
  private _settlement?: ArenaSettlement;

  override onLogout(): void {
    this._info = undefined;
    this._opponents = [];
    this._reports = [];
    this._settlement = undefined;
  }

  get info(): SArenaInfo | undefined {
    return this._info;
  }

  set info(info: SArenaInfo | undefined) {
    this._info = info;
    this.emit(ArenaModuleEventType.InfoUpdated);
  }

  /** After a purchase. */
  updateStageInfo(stageInfo: BattleTickets | undefined): void {
    this.setStageInfo(stageInfo);
  }

  setStageInfo(stageInfo: BattleTickets | undefined): void {
    if (this.info && stageInfo) this.info = Object.assign(this.info, { stageInfo });
  }

  /** Only these: the rest of what comes with a reward may be older. Whoever calls it tells of it. */
  setClaimed(claimed: Partial<Pick<SArenaInfo, 'claimedRanks' | 'claimedCodes'>>): void {
    if (this.info) Object.assign(this.info, claimed);
  }

  get opponents(): readonly SArenaRival[] {
    return this._opponents;
  }

  set opponents(opponents: readonly SArenaRival[]) {
    this._opponents = opponents;
    this.emit(ArenaModuleEventType.RivalsChanged);
  }

  get reports(): readonly BattleReport[] {
    return this._reports;
  }

  set reports(reports: readonly BattleReport[]) {
    this._reports = reports;
    this.emit(ArenaModuleEventType.ReportsChanged);
  }

  get settlement(): ArenaSettlement | undefined {
    return this._settlement;
  }

  set settlement(settlement: ArenaSettlement | undefined) {
    this._settlement = settlement;
    this.emit(ArenaModuleEventType.Settled);
  }
}
