import type { Perks } from '../../../src/activity/purchase/card/cards';
import { now, today } from '../../clock';

interface KeptCard {
  boughtAt: number;
  /** The last day on which it counts. */
  lastDay: number;
  perks: Partial<Perks>;
}

/** What a player has bought that lasts for some days, or for good. */
export class PlayerCards {
  private readonly cards = new Map<number, KeptCard>();

  /** The days begin with today. */
  add(id: number, days = Number.POSITIVE_INFINITY, perks: Partial<Perks> = {}): void {
    this.cards.set(id, { boughtAt: now(), lastDay: today() + days - 1, perks });
  }

  boughtAt(id: number): number | undefined {
    return this.cards.get(id)?.boughtAt;
  }

  /** With today. */
  daysLeft(id: number): number {
    const { lastDay = 0 } = this.cards.get(id) ?? {};
    return Math.max(0, lastDay - today() + 1);
  }

  isActive(id: number): boolean {
    return this.daysLeft(id) > 0;
  }

  /** Of all that count now. */
  sumOf(perk: keyof Perks): number {
    const active = [...this.cards].filter(([id]) => this.isActive(id));
    return active.reduce((sum, [, { perks }]) => sum + (perks[perk] ?? 0), 0);
  }
}
