import type { Rune } from '../../net/records/Rune';
import { type RuneRow, RuneTable } from './runeTables';

/** What red dots ask of the runes again and again. It is counted once after each change. */
export class RuneCounts {
  /** How many nobody wears, by code. */
  readonly free = new Map<number, number>();
  private readonly worn = new Map<string, Rune[]>();

  constructor(runes: Iterable<Rune>) {
    for (const rune of runes) {
      const { heroUuid, code, num } = rune;
      if (!heroUuid) this.free.set(code, num + (this.free.get(code) ?? 0));
      else if (!this.worn.get(heroUuid)?.push(rune)) this.worn.set(heroUuid, [rune]);
    }
  }

  wornBy(heroUuid: string): readonly Rune[] {
    return this.worn.get(heroUuid) ?? [];
  }

  /** How many of all those runes nobody wears. */
  freeOf(isMeant: (row: RuneRow) => boolean): number {
    return [...this.free].reduce((sum, [code, num]) => sum + (isMeant(RuneTable.get(code)!) ? num : 0), 0);
  }
}
