import { Logger } from '../core/log/Logger';
import type { ToyHandbookEntry, ToyHandbookRecord } from './ToyMsg';
import { type ToyRow, ToyTable } from './toyTables';

/** Each star that a treasure ever had can be activated in the handbook. */
export class ToyHandbook {
  private readonly collected = new Map<number, ToyRow>();
  /** Nothing until the server has told it. */
  private activated?: ReadonlySet<number>;

  clear(): void {
    this.collected.clear();
    this.activated = undefined;
  }

  // ---------------------------------------------------------------- what the server says

  /** What the tables don't know is left out: the server may be newer than the game. */
  add(entries: readonly ToyHandbookEntry[] = []): void {
    for (const { code } of entries) {
      const row = ToyTable.get(code);
      if (row) this.collected.set(code, row);
      else Logger.warn(`The handbook names the unknown treasure ${code}`);
    }
  }

  setRecord(record: ToyHandbookRecord | undefined): void {
    this.activated = record && new Set((record.activatedCodes ?? []).map(Number));
  }

  // ---------------------------------------------------------------- what the player can do

  /** All that can be collected: each treasure once, with its first star. */
  getBookList(): ToyRow[] {
    return ToyTable.store
      .getValues()
      .toArray()
      .filter(({ stars, bookScore }) => stars === 1 && bookScore);
  }

  /** The player has had it with any number of stars. */
  hasSubType(subType: number): boolean {
    return [...this.collected.values()].some(row => row.subType === subType);
  }

  isActivated(code: number): boolean {
    return this.activated?.has(code) ?? false;
  }

  /** The lowest star that can be activated now. */
  nextOf(subType: number): ToyRow | undefined {
    return this.waiting.filter(row => row.subType === subType).sort((a, b) => a.stars - b.stars)[0];
  }

  /** The highest star that is activated. */
  topOf(subType: number): ToyRow | undefined {
    const rows = [...(this.activated ?? [])].flatMap(code => ToyTable.get(code) ?? []);
    return rows.filter(row => row.subType === subType).sort((a, b) => b.stars - a.stars)[0];
  }

  hasUnactivated(): boolean {
    return this.waiting.length > 0;
  }

  private get waiting(): ToyRow[] {
    if (!this.activated) return [];
    return [...this.collected.values()].filter(({ code, bookScore }) => bookScore && !this.isActivated(code));
  }
}
