import type { BattleUnit } from './BattleUnit';
import type { BattleWorld } from './BattleWorld';
import type { CastContext } from './CastContext';

/** The `TriggerType`, the `TargetSide` that is looked at, and what the type asks for: `[12, 1, 300]`. */
export type ConditionArgs = readonly (number | readonly number[])[];

/**
 * Whether the holder answers to an event. `other` is the unit that it happened to: the holder, if to nobody. The event
 * is the battle's own: of a hit it tells who hit and how hard.
 */
export type TriggerCondition = (
  holder: BattleUnit,
  other: BattleUnit,
  condition: ConditionArgs,
  world: BattleWorld,
  event?: CastContext,
) => boolean;
