import type { PassData } from '../../../src/activity/purchase/pass/passes';

/** How far a player is in their passes. */
export class PlayerPasses {
  /** By activity. */
  readonly all = new Map<number, Required<PassData>>();
  /** Whoever buys each of them isn't offered any. */
  areBought = false;
}
