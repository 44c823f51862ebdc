import { codeOfKind, LAST_STAR } from '../../../src/hero/growth/heroRules';
import { HeroTable } from '../../../src/hero/HeroTable';
import { now } from '../../clock';

/** 图鉴: the hero codes that a player ever had, and what they have made of them. */
export class HeroBook {
  readonly books: { code: number; num: number; dt: number }[] = [];
  readonly activatedCodes: number[] = [];
  readonly claimedStarRewards: number[] = [];
  /** Claimed stages of soul casting, by kind of hero. */
  readonly kindRewards: Record<number, { claimedLevels: number[] }> = {};
  starExp = 0;

  collect(code: number): void {
    const known = this.books.find(book => book.code === code);
    if (known) known.num++;
    else this.books.push({ code, num: 1, dt: now() });
  }

  /** False when there is nothing to activate. */
  activate(code: number): boolean {
    if (this.activatedCodes.includes(code) || !this.books.some(book => book.code === code)) return false;
    this.activatedCodes.push(code);
    this.starExp += HeroTable.get(code)?.bookScore ?? 0;
    return true;
  }

  claimStage(heroKind: number, stage: number): boolean {
    const { claimedLevels } = (this.kindRewards[heroKind] ??= { claimedLevels: [] });
    if (claimedLevels.includes(stage)) return false;
    claimedLevels.push(stage);
    this.starExp += HeroTable.get(codeOfKind(heroKind, LAST_STAR))?.bookScore ?? 0;
    return true;
  }
}
