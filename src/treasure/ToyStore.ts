import { BaseManager } from '../core/base/BaseManager';
import { Logger } from '../core/log/Logger';
import { copyWith } from '../net/message/copyWith';
import type { UuidNum } from '../net/records/SEntity';
import type { ToyRecord } from '../net/records/ToyRecord';
import { ToyCounts } from './ToyCounts';
import { ToyModuleEventType } from './ToyModuleEventType';
import { ToyTable } from './toyTables';

/** The player's treasures. */
export abstract class ToyStore extends BaseManager {
  /** Plain ones lie in stacks. What is worn or has random attributes has a uuid of its own. */
  private readonly toys = new Map<string, ToyRecord>();
  private counts?: ToyCounts;

  // ---------------------------------------------------------------- what the player has

  /** Worn or not. */
  get allToys(): readonly ToyRecord[] {
    return [...this.toys.values()];
  }

  getToy(uuid: string): ToyRecord | undefined {
    return this.toys.get(uuid);
  }

  getToyOfHero(heroUuid: string): ToyRecord | undefined {
    return this.counted.worn.get(heroUuid);
  }

  getToyCount(code: number): number {
    return this.counted.all.get(code) ?? 0;
  }

  /** How many can be used up for others: nobody wears them, and they have no random attributes. */
  getFreeCount(code: number): number {
    return this.counted.free.get(code) ?? 0;
  }

  protected get counted(): ToyCounts {
    return (this.counts ??= new ToyCounts(this.toys.values()));
  }

  // ---------------------------------------------------------------- what the server says

  /** These are all that there are. */
  setToys(toys: readonly ToyRecord[] = []): void {
    this.clearToys();
    for (const toy of toys) this.store(toy);
    this.emit(ToyModuleEventType.Changed);
  }

  /** These are as they are here; with a `num` of 0 they are gone. What has come of it is told first. */
  putToys(toys: readonly ToyRecord[] = [], told?: ToyModuleEventType, ...args: unknown[]): void {
    for (const toy of toys) this.store(toy);
    if (told !== undefined) this.emit(told, ...args);
    if (toys.length) this.emit(ToyModuleEventType.Changed);
  }

  /** So many more of a stack; with a number below 0 so many fewer. */
  addToy(toy: ToyRecord | UuidNum): void {
    const known = this.toys.get(toy.uuid);
    this.store(known ? copyWith(known, { num: known.num + toy.num }) : (toy as ToyRecord));
    this.emit(ToyModuleEventType.Changed);
  }

  protected clearToys(): void {
    this.toys.clear();
    this.counts = undefined;
  }

  /** What the tables don't know is left out: the server may be newer than the game. */
  private store(toy: ToyRecord): void {
    const { uuid, code, num } = toy;
    this.counts = undefined;
    if (num <= 0) this.toys.delete(uuid);
    else if (!ToyTable.get(code)) Logger.warn(`There is no treasure ${code}`);
    else if (uuid) this.toys.set(uuid, toy);
  }
}
