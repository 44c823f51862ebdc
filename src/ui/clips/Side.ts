import { EffectDepthType } from '../../core/enums/EffectDepthType';

/** Where a unit stands, seen by the player. */
export enum Side {
  None = 0,
  Left = 1,
  Right = 2,
}

/** Units look at the other side, and what belongs to them is mirrored with them. */
export const facingOf = (side: Side) => (side === Side.Left ? EffectDepthType.Front : EffectDepthType.Back);
