import type { PayGoods } from './PayGoods';

/** What a purchase is for. */
export enum PayKind {
  /** The goods themselves, from the recharge window. */
  Goods = 0,
  /** What an activity gives for them. */
  Activity = 2,
}

/** The purchase that is under way. */
export interface PayOrder {
  readonly goods: PayGoods;
  readonly kind: PayKind;
  /** Which of its products the activity sells. */
  readonly code: string;
  /** What the game server wants to know of the purchase, for an activity at least which one it is. */
  readonly extra: object;
  /** Whatever comes of the payment. */
  readonly onDone?: () => void;
}
