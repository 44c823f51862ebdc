import type { Player } from '../server/Player';
import { inPeriod } from './activity';

/** What a player has taken in activities: which rows of each, and how often. */
export class Taken {
  private readonly counts = new Map<number, Map<number, number>>();

  /** Of one activity, by the row's number. */
  in(id: number): Map<number, number> {
    const rows = this.counts.get(id) ?? new Map();
    this.counts.set(id, rows);
    return rows;
  }

  /** Of one row. */
  times(id: number, row: number): number {
    return this.in(id).get(row) ?? 0;
  }

  add(id: number, row: number, times = 1): void {
    this.in(id).set(row, this.times(id, row) + times);
  }

  /** Once more, unless that is too often. */
  takeUpTo(limit: number, id: number, row: number): boolean {
    if (this.times(id, row) >= limit) return false;
    this.add(id, row);
    return true;
  }
}

/** In which time a player can take so many. */
export type TakenIn = (player: Player) => Taken;

class ThisRound extends Taken {}
class Today extends Taken {}
class ThisWeek extends Taken {}
class ThisMonth extends Taken {}

/** Until the activities begin anew. */
export const thisRound: TakenIn = player => inPeriod(player, ThisRound);
export const today: TakenIn = player => player.today(Today);
export const thisWeek: TakenIn = player => player.thisWeek(ThisWeek);
export const thisMonth: TakenIn = player => player.thisMonth(ThisMonth);
