import { Dictionary } from '../../core/collections/Dictionary';
import { configOf } from '../../core/tables/configOf';
import { RedDotKey } from '../../data/RedDotKey';
import { drivers } from '../../engine/drivers';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { QualifyingModule } from './QualifyingModule';
import { QualifyingModuleEventType } from './QualifyingModuleEventType';
import type { AreaRanking, Counts } from './QualifyingMsg';
import { QualifyingProxy } from './QualifyingProxy';

/** Seconds for which a ranking stays good. */
const MAX_AGE = 60;

const dailyThumbsUps = configOf<readonly number[]>('QualifyingThumbsUpLimit', []);
const seconds = () => Math.floor(drivers.clock.now() / 1000);

/** The zones among which the players are divided, and the thumbs-ups that the player gives in their rankings. */
export class ZoneRankings {
  /** The player's own. */
  areaId = 1;
  areaCount = 0;
  private readonly known = new Map<number, { dt: number; data: AreaRanking }>();
  private thumbsUpIds: readonly number[] = [];

  clear(): void {
    this.forgetRanks();
    this.thumbsUpIds = [];
  }

  /** The next who asks is told how they are now. */
  forgetRanks(): void {
    this.known.clear();
  }

  /** It comes as `AreaRanks`. */
  requestAreaRanks(areaId: number, maxAge = MAX_AGE): void {
    const entry = this.known.get(areaId);
    if (entry && entry.dt + maxAge > seconds()) {
      QualifyingModule.Ins.emit(QualifyingModuleEventType.AreaRanks, areaId, entry.data);
    } else if (areaId) QualifyingProxy.Ins.sendGetAreaRanks({ areaId });
  }

  setAreaRanks(areaId: number, data: AreaRanking): void {
    this.known.set(areaId, { dt: seconds(), data });
    QualifyingModule.Ins.emit(QualifyingModuleEventType.AreaRanks, areaId, data);
  }

  // ---------------------------------------------------------------- thumbs-ups of today

  get thumbsUpLimit(): number {
    return dailyThumbsUps()[0] ?? 0;
  }

  get thumbsUpLeft(): number {
    return this.thumbsUpLimit - this.thumbsUpIds.length;
  }

  hasThumbedUp(roleId: number): boolean {
    return this.thumbsUpIds.includes(roleId);
  }

  /** All whom the player has given one. */
  setThumbsUpMap(given: Counts): void {
    this.thumbsUpIds = given?.getKeys().toArray() ?? [];
    RedDotMgr.Ins.refreshDot(RedDotKey.SeasonWarTickets);
  }

  /** `counts` has those that have changed. */
  onThumbsUpResult(given: Counts, counts: Counts, areaId: number): void {
    this.setThumbsUpMap(given);
    const data = this.known.get(areaId)?.data;
    if (data) {
      data.thumbsUpCounts ??= new Dictionary(); // nobody there had any
      counts?.foreach((roleId, count) => void data.thumbsUpCounts!.overlay(roleId, count));
    }
    QualifyingModule.Ins.emit(QualifyingModuleEventType.ThumbsUp, counts);
  }
}
