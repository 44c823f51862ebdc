import { TriggerType } from '../../data/TriggerType';
import type { BattleUnit } from './BattleUnit';
import type { BattleWorld } from './BattleWorld';
import type { CastContext } from './CastContext';
import type { ConditionArgs, TriggerCondition } from './TriggerCondition';

/** `[3, 2]`: in every second round. */
const roundStart: TriggerCondition = (_holder, _other, [, every], { round }) =>
  Number(every) > 0 && round % Number(every) === 0;

/** Made at the first question, since conditions may ask the battle, which asks here. */
let conditions: Partial<Record<TriggerType, TriggerCondition>> | undefined;
const all = () => (conditions ??= { [TriggerType.RoundStart]: roundStart });

/** Whether the holder answers to the event. Events without a condition are always answered. */
export function checkTrigger(
  holder: BattleUnit,
  other: BattleUnit,
  condition: ConditionArgs,
  world: BattleWorld,
  event?: CastContext,
): boolean {
  return all()[condition[0] as TriggerType]?.(holder, other, condition, world, event) ?? true;
}
