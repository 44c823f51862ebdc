import { TargetSide } from '../../data/BattleEnum';
import { TriggerType } from '../../data/TriggerType';
import { CastSource } from '../BattleViewEnum';
import * as conditions from '../buffs/conditions';
import type { BattleUnit } from './BattleUnit';
import type { BattleWorld } from './BattleWorld';
import type { CastContext } from './CastContext';
import type { ConditionArgs, TriggerCondition } from './TriggerCondition';

/** Made at the first question, since conditions may ask the battle, which asks here. */
let known: Partial<Record<TriggerType, TriggerCondition>> | undefined;
const all = () =>
  (known ??= {
    [TriggerType.HitStatus]: conditions.hitStatus,
    [TriggerType.RoundStart]: conditions.roundStart,
    [TriggerType.BattleStart]: conditions.always,
    [TriggerType.Damage]: conditions.damage,
    [TriggerType.Death]: conditions.death,
    [TriggerType.NormalCast]: conditions.always,
    [TriggerType.ActionCast]: conditions.always,
    [TriggerType.LifeBelow]: conditions.lifeBelow,
    [TriggerType.DamageShare]: conditions.damageShare,
    [TriggerType.BuffAdd]: conditions.buffAdd,
    [TriggerType.SignNum]: conditions.signNum,
    [TriggerType.SkillEnd]: conditions.always,
  });

/** Whether the holder answers to the event. Events without a condition are always answered. */
export function checkTrigger(
  holder: BattleUnit,
  other: BattleUnit,
  condition: ConditionArgs,
  world: BattleWorld,
  event?: CastContext,
): boolean {
  const check = all()[condition[0] as TriggerType];
  if (!check) return true;
  if (holder.isDead) return false;
  const unit = unitInQuestion(holder, other, condition, world, event);
  return unit !== undefined && check(holder, unit, condition, world, event);
}

/** Whom the condition looks at. Nobody when the event has happened on another side than the one that is meant. */
export function unitInQuestion(
  holder: BattleUnit,
  other: BattleUnit,
  [type, side]: ConditionArgs,
  world: BattleWorld,
  event?: CastContext,
): BattleUnit | undefined {
  if (type === TriggerType.BattleStart || type === TriggerType.RoundStart || type === TriggerType.RoundEnd)
    return holder;
  const unit = type === TriggerType.BuffAdd ? world.entites.get(event?.fromId ?? 0) : other;
  return unit && isOnSide(side as TargetSide, holder, unit, event) ? unit : undefined;
}

function isOnSide(side: TargetSide, holder: BattleUnit, unit: BattleUnit, event?: CastContext): boolean {
  if (side === TargetSide.Self) return unit === holder;
  if (side === TargetSide.Friend) return unit !== holder && unit.camp === holder.camp;
  if (side === TargetSide.Enemy) return unit.camp !== holder.camp;
  if (side === TargetSide.SelfDir) return unit.camp === holder.camp;
  // here: whoever a skill has met
  if (side === TargetSide.Target) return event?.sourceKind === CastSource.SKILL;
  return side === TargetSide.All;
}
