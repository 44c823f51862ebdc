import { single } from '../../core/base/single';
import { EntityType } from '../../data/EntityType';
import { SCost, SReward } from '../records/SReward';

/** Of these the player's data brings all that there are. */
const kinds: ReadonlySet<number> = new Set([
  EntityType.Currency,
  EntityType.Exp,
  EntityType.Item,
  EntityType.Hero,
  EntityType.Equip,
  EntityType.Rune,
]);

/**
 * Many rewards are seen first and credited later, when a window closes. If the player's data comes anew in between, it
 * contains them, and nothing may be added a second time.
 */
export class Totals {
  static get Ins() {
    return single(Totals);
  }

  /** How often the player's data has come. */
  loads = 0;
  /** Of rewards and costs, by the same count. */
  private readonly arrivals = new WeakMap<object, number>();

  /** A message has come. If it should have come long ago, data that came in between contains what it brings. */
  note(message: object, arrival = this.loads): void {
    for (const part of Object.values(message)) {
      if (part instanceof SReward || part instanceof SCost) this.arrivals.set(part, arrival);
    }
  }

  arrivalOf(record: object): number {
    return this.arrivals.get(record) ?? this.loads;
  }

  contain(kind: number, arrival: number): boolean {
    return arrival < this.loads && kinds.has(kind);
  }
}
