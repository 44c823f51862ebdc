import type { Thing } from '../../../bag/item/ItemTable';

/** For players whose account has a phone, once they have paid and played enough. */
export type VerifiedReward = readonly [
  id: number,
  /** Yuan in all. */
  amount: number,
  rewards: readonly Thing[],
  /** How often the player has paid. */
  payments: number,
  /** What the server says of the role. */
  bindStat: number,
];

export interface VerifiedData {
  /** Ids of what was claimed. */
  received?: readonly number[];
  /** Yuan in all. */
  amount?: number;
}

export interface VerifiedClaim {
  code: number;
  num: 1;
}
