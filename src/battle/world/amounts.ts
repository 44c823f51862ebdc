import { AttrId } from '../../data/AttrId';
import { HitOutcome, ValueBase } from '../../data/BattleEnum';
import { BuffKind } from '../../data/BuffKind';
import type { BattleUnit } from './BattleUnit';
import type { BattleWorld } from './BattleWorld';
import type { SkillEffect } from './SkillEffect';

/** What a hit or a cure is worth, and the bits of its status. */
export interface Amount {
  value: number;
  status: number;
}

export const flagOf = (outcome: HitOutcome): number => 1 << outcome;

/** The share of a hit that defence takes. */
export function defenceShare(attacker: BattleUnit, target: BattleUnit): number {
  const defence = target.getAttr(AttrId.Defence);
  return Math.min(defence / (defence + 85 * attacker.level + 400), 0.7);
}

const critFactor = (caster: BattleUnit, target: BattleUnit): number =>
  Math.max(1 + caster.getAttr(AttrId.CritHurt) - target.getAttr(AttrId.AntiCritHurt), 0);

/** A blow of so many per mille of the caster's attack. It may miss, be critical or be parried. */
export function strike(caster: BattleUnit, rate: number, target: BattleUnit, world: BattleWorld): Amount {
  const succeeds = (chance: number) => Math.max(chance, 0) >= world.chance();
  if (!succeeds(1 + caster.getAttr(AttrId.Hit) - target.getAttr(AttrId.Miss)))
    return { value: 0, status: flagOf(HitOutcome.Miss) };
  const base = Math.ceil((caster.getAttr(AttrId.Atk) * rate * (1 - defenceShare(caster, target))) / 1000);
  let value = base;
  let status = 0;
  if (succeeds(caster.getAttr(AttrId.Crit) - target.getAttr(AttrId.AntiCrit))) {
    value += Math.ceil(base * critFactor(caster, target));
    status |= flagOf(HitOutcome.Crit);
  }
  if (succeeds(target.getAttr(AttrId.Parry) - caster.getAttr(AttrId.Precise))) {
    value -= Math.ceil(base * caster.getAttr(AttrId.ParryPower));
    status |= flagOf(HitOutcome.Parry);
  }
  return { value: Math.max(value, 0), status };
}

/** An amount that nobody can dodge. */
export function baseValue(caster: BattleUnit, target: BattleUnit, { rateAttr, rate }: SkillEffect): Amount {
  const amount = { value: 0, status: 0 };
  if (rateAttr === ValueBase.TMLife) {
    const missing = Math.ceil(target.getBaseAttr(AttrId.Life) - target.life);
    amount.value = Math.ceil((missing * rate) / 1000);
  } else if (rateAttr === ValueBase.Damage) amount.value = Math.ceil((caster.roundDamage * rate) / 1000);
  else if (rateAttr === ValueBase.AtkP) {
    amount.value = Math.ceil((caster.getAttr(AttrId.Atk) * rate) / 1000);
    if (caster.buffLst.some(buff => buff.kind === BuffKind.CritMark)) {
      amount.value = Math.ceil(amount.value * critFactor(caster, target));
      amount.status = flagOf(HitOutcome.Crit);
    }
  }
  return amount;
}
