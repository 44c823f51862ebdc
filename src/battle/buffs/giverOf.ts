import type { BattleUnit } from '../world/BattleUnit';
import type { BattleWorld } from '../world/BattleWorld';
import type { CastContext } from '../world/CastContext';

/** Whose cast or hit the buff comes from. */
export const giverOf = ({ entites }: BattleWorld, cast: CastContext | undefined): BattleUnit | undefined =>
  cast && entites.get(cast.fromId);
