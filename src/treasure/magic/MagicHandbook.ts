import type { Dictionary } from '../../core/collections/Dictionary';
import { EntityType } from '../../data/EntityType';
import type { MagicHandbookEntry, MagicHandbookRecord } from './MagicMsg';
import { MagicTable, MagicType } from './magicTables';

type Claims = Dictionary<number, MagicHandbookRecord>;

/** Each star that a weapon ever had can be activated in the handbook. */
export class MagicHandbook {
  /** By code, the highest one. */
  private readonly stars = new Map<number, number>();
  /** Nothing until the server has told it. */
  private claims?: ReadonlyMap<number, ReadonlySet<number>>;

  clear(): void {
    this.stars.clear();
    this.claims = undefined;
  }

  // ---------------------------------------------------------------- what the server says

  setClaims(records: Claims | undefined): void {
    const claims = new Map<number, ReadonlySet<number>>();
    records?.foreach((code, { claimedStars }) => void claims.set(Number(code), new Set(claimedStars)));
    this.claims = claims;
  }

  addEntries(entries: readonly MagicHandbookEntry[] = []): void {
    for (const { code, num } of entries) this.stars.set(code, Math.max(num, this.topStar(code) ?? 0));
  }

  // ---------------------------------------------------------------- what the player can do

  /** All that can be collected. */
  getBookList(): { kind: EntityType; code: number; quality: number }[] {
    const rows = MagicTable.store.getValues().toArray();
    const weapons = rows.filter(({ kind }) => kind === MagicType.Normal);
    return weapons.map(({ code, quality }) => ({ kind: EntityType.Magic, code, quality }));
  }

  /** Nothing for a weapon that the player never had. */
  topStar(code: number): number | undefined {
    return this.stars.get(code);
  }

  isActivated(code: number): boolean {
    return this.claims?.has(code) ?? false;
  }

  /** The lowest star that can be activated now. */
  nextStar(code: number): number | undefined {
    const claimed = this.claims?.get(code);
    const stars = Array.from({ length: (this.topStar(code) ?? -1) + 1 }, (_, star) => star);
    return this.claims && stars.find(star => !claimed?.has(star));
  }

  hasUnactivated(): boolean {
    const codes = [...this.stars.keys()];
    return codes.some(code => MagicTable.get(code)?.kind === MagicType.Normal && this.nextStar(code) !== undefined);
  }
}
