import { AttrId } from '../../data/AttrId';
import { TriggerType } from '../../data/TriggerType';
import { CastSource } from '../BattleViewEnum';
import { BattleSkill } from './BattleSkill';
import type { BattleUnit } from './BattleUnit';
import type { BattleWorld } from './BattleWorld';
import type { CastContext } from './CastContext';
import { newRes, postRes } from './results';

/**
 * To be called after every change of a unit's life, with how much it was: others answer to a loss, and the unit may be
 * dead. The context says what the change came from.
 */
export function afterHurt(unit: BattleUnit, change: number, world: BattleWorld, hit: CastContext): void {
  const { triggers } = world;
  if (change < 0) {
    if (hit.sourceKind === CastSource.SKILL) {
      triggers.fire(TriggerType.Damage, unit, hit);
      const attacker = hit.status ? world.entites.get(hit.fromId) : undefined;
      if (attacker) triggers.fire(TriggerType.HitStatus, attacker, hit);
    }
    triggers.fire(TriggerType.Hurt, unit, hit);
    triggers.fire(TriggerType.LifeBelow, unit, hit);
    triggers.fire(TriggerType.HurtAfter, unit, hit);
  }
  if (!unit.isDead || unit.hasDied) return;
  unit.hasDied = true;
  rewardKiller(world, hit);
  triggers.fire(TriggerType.Death, unit);
  for (const buff of unit.buffLst) buff.handler.onDead?.(unit, buff, world);
  world.unitDied = true;
}

/** Some skills give anger to whom they let kill, also when another has taken their place since. */
function rewardKiller(world: BattleWorld, { sourceKind, fromId, skillID }: CastContext): void {
  const killer = sourceKind === CastSource.SKILL ? world.entites.get(fromId) : undefined;
  if (!killer || killer.passives.has(skillID)) return;
  const { killAnger } = BattleSkill.of(skillID)?.rules ?? {};
  if (!killAnger) return;
  killer.addAttr(AttrId.Anger, killAnger);
  postRes(newRes(killer), world);
}
