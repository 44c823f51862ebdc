import type { BattleUnit } from './BattleUnit';
import type { BattleWorld } from './BattleWorld';
import type { CastContext } from './CastContext';

/** Picks `count` targets, or all that it can for -1. The candidates are a list of its own, in the order of joining. */
export type TargetSelector = (
  candidates: BattleUnit[],
  count: number,
  world: BattleWorld,
  cast?: CastContext,
) => BattleUnit[];
