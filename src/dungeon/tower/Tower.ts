import type { DataTable } from '../../core/tables/defineTable';
import type { FeatureId } from '../../data/FeatureId';
import type { RankType } from '../../data/RankType';
import type { TowerTimes } from './towerRecords';
import type { TowerFloorRow } from './towerTables';

/** What tells one tower from the others. */
export interface TowerRules {
  /** Its door, and where its help and its prices stand. */
  readonly feature: FeatureId;
  readonly name: string;
  readonly floors: DataTable<TowerFloorRow>;
  readonly rankType: RankType;
  /** The item whose picture stands for an attempt. */
  readonly ticket: number;
  /** A colour: that of its pictures. */
  readonly look: string;
  /** Words for the landscape behind it. */
  readonly scenery: string;
  /** The player sees when the next attempt comes back, and may buy others. */
  readonly sellsTimes?: boolean;
}

/** How far the player is, as the server tells it. */
export interface TowerProgress {
  /** The floor to fight next; behind the last one when all are passed. */
  readonly id: number;
  /** Floors whose box was opened. */
  readonly claimed: readonly number[];
  readonly timesInfo?: TowerTimes;
}

/** A tower, which is climbed floor by floor. Boxes end its stretches: nobody goes on before they have opened theirs. */
export class Tower {
  /** Before the server has told of it, the player stands at its foot without an attempt. */
  progress?: TowerProgress;

  constructor(readonly rules: TowerRules) {}

  /** The one to fight next. */
  get floor(): number {
    return this.progress?.id || 1;
  }

  get lastFloor(): number {
    const { store } = this.rules.floors;
    return store.get(store.length - 1)?.id ?? 0;
  }

  get isCleared(): boolean {
    return this.floor > this.lastFloor;
  }

  row(floor: number): TowerFloorRow | undefined {
    return this.rules.floors.get(floor);
  }

  /** Attempts that are left. */
  get times(): number {
    return this.progress?.timesInfo?.times ?? 0;
  }

  // ---------------------------------------------------------------- boxes

  /** The floor that was passed last: only its box can be opened. */
  get passedFloor(): number {
    return Math.min(this.floor - 1, this.lastFloor);
  }

  isBoxOpened(floor: number): boolean {
    return this.progress?.claimed.includes(floor) ?? false;
  }

  /** It has to be opened before the next fight. */
  get isBoxWaiting(): boolean {
    return this.row(this.passedFloor)?.boxReward !== undefined && !this.isBoxOpened(this.passedFloor);
  }

  /** The floors from one box to the next, among which the player is. */
  get stretch(): { first: number; last: number } {
    const here = this.isBoxWaiting ? this.passedFloor : Math.min(this.floor, this.lastFloor);
    let [first, last] = [here, here];
    while (this.row(first - 1) && !this.row(first - 1)!.boxReward) first--;
    while (this.row(last + 1) && !this.row(last)!.boxReward) last++;
    return { first, last };
  }
}
