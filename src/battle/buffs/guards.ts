import { TargetSide } from '../../data/BattleEnum';
import { TriggerType } from '../../data/TriggerType';
import { CastSource } from '../BattleViewEnum';
import { BattleSkill } from '../world/BattleSkill';
import type { BuffHandler } from '../world/BuffHandler';
import { CastContext } from '../world/CastContext';
import { castTriggered } from '../world/casts';
import { checkTrigger } from '../world/triggerConditions';

/** `amount` per mille less damage. */
export const damageCut: BuffHandler = {
  onBeforeHurt(_holder, { cfg }, _world, hit) {
    if (hit.sourceKind !== CastSource.SKILL && hit.sourceKind !== CastSource.NONE) return;
    hit.damage -= Math.floor((hit.damage * cfg.amount) / 1000);
  },
};

/**
 * `[17, 500]`: half of the hits that would take `amount` per mille of the holder's life or more do nothing. Another
 * condition takes the rest of the arguments: `[2, 500, [5]]` wards off half of the critical hits.
 */
export const nullifyHit: BuffHandler = {
  onBeforeHurt(holder, { cfg, args }, world, hit) {
    const [type, chance, ...rest] = args;
    if (!type || hit.sourceKind !== CastSource.SKILL || 1000 * world.chance() > Number(chance)) return;
    const asked = type === TriggerType.DamageShare ? [cfg.amount] : rest;
    if (checkTrigger(holder, holder, [type, TargetSide.Self, ...asked], world, hit)) hit.damage = 0;
  },
};

/** Until the next buffs end, every hit does nothing, and is answered with the skill of the arguments. */
export const counterGuard: BuffHandler = {
  onBeforeHurt(holder, buff, world, hit) {
    if (hit.sourceKind !== CastSource.SKILL) return;
    hit.damage = 0;
    buff.isValid = false;
    const id = Number(buff.args[0]);
    const skill = holder.passives.get(id) ?? BattleSkill.of(id);
    if (!skill) return;
    holder.passives.set(id, skill);
    castTriggered(holder, holder, skill, world, new CastContext(CastSource.BUFF));
  },
};
