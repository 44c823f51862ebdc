import { listOf } from '../core/base/readJson';
import { UserCacheMgr } from '../core/storage/UserCacheMgr';
import { RedDotKey } from '../data/RedDotKey';
import { RedDotMgr } from '../ui/common/reddot/RedDotMgr';
import type { FishingModule } from './FishingModule';
import { FishingModuleEventType } from './FishingModuleEventType';
import type { HandbookEntry } from './FishingMsg';
import { FishingIslandTable, type FishingSetRow, FishingSetTable } from './fishingTables';

/** On the player's device. */
const VISITED = 'fishVisitedIslands';

const markOf = (island: number, set: number, spirit: number) => `${island}:${set}:${spirit}`;

/** 万妖魂簿: which spirits the player has caught, island by island, and which of them are news. */
export class FishingHandbook {
  private readonly entries = new Map<number, HandbookEntry>();
  /** In the order of the table. */
  setsByIsland: ReadonlyMap<number, readonly FishingSetRow[]> = new Map();
  /** Where the player has been. */
  private visited: readonly number[] = [];
  /** What the player has looked at. Nothing until the first list of this login has come. */
  private seen?: Set<string>;

  constructor(private readonly fishing: FishingModule) {}

  load(): void {
    const sets = new Map<number, FishingSetRow[]>();
    for (const row of FishingSetTable.store.getValues()) sets.set(row.island, [...(sets.get(row.island) ?? []), row]);
    this.setsByIsland = sets;
    this.visited = UserCacheMgr.Ins.getData<number[]>(VISITED) ?? [];
  }

  clear(): void {
    this.entries.clear();
    this.visited = [];
    this.seen = undefined;
  }

  // ---------------------------------------------------------------- spirits

  entryOf(spirit: number): HandbookEntry | undefined {
    return this.entries.get(spirit);
  }

  isCaught(spirit: number): boolean {
    return (this.entries.get(spirit)?.num ?? 0) > 0;
  }

  /** All that there are. What was caught before the first list of a login is no news. */
  setEntries(entries: readonly HandbookEntry[] = []): void {
    this.entries.clear();
    for (const entry of entries) this.entries.set(entry.code, entry);
    if (!this.seen) {
      this.seen = new Set();
      for (const island of this.setsByIsland.keys()) this.markIslandSeen(island);
    }
    this.onChanged();
  }

  setEntry(entry: HandbookEntry): void {
    this.entries.set(entry.code, entry);
    this.onChanged();
  }

  private onChanged(): void {
    RedDotMgr.Ins.refreshDot(RedDotKey.FishSets);
    this.fishing.emit(FishingModuleEventType.HandbookChanged);
  }

  // ---------------------------------------------------------------- news

  /** Caught since the player has last looked at it there. */
  isSpiritNew(island: number, set: number, spirit: number): boolean {
    return this.isCaught(spirit) && !this.seen?.has(markOf(island, set, spirit));
  }

  markSpiritSeen(island: number, set: number, spirit: number): void {
    if (!this.isSpiritNew(island, set, spirit)) return;
    this.seen?.add(markOf(island, set, spirit));
    this.onSeen();
  }

  /** Everything that was caught, where the player may go. */
  markAllSeen(): void {
    for (const island of this.setsByIsland.keys()) this.markIslandSeen(island);
    this.onSeen();
  }

  private markIslandSeen(island: number): void {
    if (!this.isIslandUnlocked(island)) return;
    for (const { set, spirit } of this.slotsOf(island)) {
      if (this.isCaught(spirit)) this.seen?.add(markOf(island, set, spirit));
    }
  }

  private onSeen(): void {
    RedDotMgr.Ins.refreshDot(RedDotKey.FishSets);
    this.fishing.emit(FishingModuleEventType.HandbookSeen);
  }

  islandHasNewSpirit(island: number): boolean {
    const isNew = ({ set, spirit }: Slot) => this.isSpiritNew(island, set, spirit);
    return this.isIslandUnlocked(island) && this.slotsOf(island).some(isNew);
  }

  // ---------------------------------------------------------------- islands

  isIslandUnlocked(island: number): boolean {
    const row = FishingIslandTable.get(island);
    const { info } = this.fishing;
    return row !== undefined && info !== undefined && row.unlockLevel <= info.masterLevel;
  }

  /** Open by now, and the player hasn't been there. */
  isIslandNew(island: number): boolean {
    const { unlockLevel = 0 } = FishingIslandTable.get(island) ?? {};
    return unlockLevel > 0 && this.isIslandUnlocked(island) && !this.visited.includes(island);
  }

  get hasNewIsland(): boolean {
    return FishingIslandTable.store.getValues().some(({ id }) => this.isIslandNew(id));
  }

  visit(island: number): void {
    if (this.visited.includes(island)) return;
    this.visited = [...this.visited, island];
    UserCacheMgr.Ins.setData(VISITED, this.visited);
    RedDotMgr.Ins.refreshDot(RedDotKey.FishNewIsland);
  }

  /** A spirit that is in two sets counts twice. */
  islandProgress(island: number): { curValue: number; maxValue: number } {
    const slots = this.slotsOf(island);
    return { curValue: slots.filter(({ spirit }) => this.isCaught(spirit)).length, maxValue: slots.length };
  }

  canClaimIslandReward(island: number): boolean {
    const { curValue, maxValue } = this.islandProgress(island);
    const isClaimed = listOf(this.fishing.info?.claimedIslands).includes(island);
    return this.isIslandUnlocked(island) && !isClaimed && maxValue > 0 && curValue >= maxValue;
  }

  // ---------------------------------------------------------------- sets

  isComplete({ setSpirits }: FishingSetRow): boolean {
    return listOf(setSpirits).every(spirit => this.isCaught(spirit));
  }

  isActivated(set: number): boolean {
    return listOf(this.fishing.info?.activatedSets).includes(set);
  }

  islandHasActivatable(island: number): boolean {
    return this.setsOf(island).some(set => !this.isActivated(set.code) && this.isComplete(set));
  }

  get hasActivatable(): boolean {
    return [...this.setsByIsland.keys()].some(island => this.islandHasActivatable(island));
  }

  setsOf(island: number): readonly FishingSetRow[] {
    return this.setsByIsland.get(island) ?? [];
  }

  private slotsOf(island: number): Slot[] {
    return this.setsOf(island).flatMap(({ code: set, setSpirits }) =>
      listOf(setSpirits).map(spirit => ({ set, spirit })),
    );
  }
}

/** A place for a spirit in a set. */
interface Slot {
  set: number;
  spirit: number;
}
