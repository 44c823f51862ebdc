import { AttrId } from '../../data/AttrId';
import { HitOutcome, SkillKind, ValueBase } from '../../data/BattleEnum';
import { EffectKind } from '../../data/EffectKind';
import type { ResultRecord } from '../../net/records/BattleData';
import { CastSource } from '../BattleViewEnum';
import { baseValue, flagOf, strike } from './amounts';
import type { BattleUnit } from './BattleUnit';
import type { BattleWorld } from './BattleWorld';
import { CastContext } from './CastContext';
import { castSkill } from './casts';
import type { EffectExecutor } from './EffectExecutor';
import { afterHurt } from './hurt';
import { newRes, postRes } from './results';
import type { SkillEffect } from './SkillEffect';
import { addBuffs } from './unitBuffs';

const ANGER_OF_HURT = 10;

const damage: EffectExecutor = {
  execute(caster, effect, target, world, cast) {
    const record = withFirstBuffs(caster, effect, target, world, cast);
    const { value, status } = amountOfHit(caster, effect, target, world);
    const hit = new CastContext(CastSource.SKILL, value, caster.id, effect.skillID);
    hit.status = status;
    for (const buff of target.buffLst) buff.handler.onBeforeHurt?.(target, buff, world, hit);
    const taken = hit.damage;
    const isWardedOff = taken === 0 && value !== 0 && hit.shield === 0;

    caster.roundDamage += taken;
    target.addAttr(AttrId.Life, -taken);
    if (target.isDead) world.unitDied = true;
    if (taken > 0) target.addAttr(AttrId.Anger, ANGER_OF_HURT);
    record.value = 0 - taken;
    record.status = isWardedOff ? status | flagOf(HitOutcome.Lose) : status;
    addBuffs(target, effect.afterBuffs, world, record, hit);
    postRes(record, world);
    afterHurt(target, -taken, world, hit);
    stealLife(caster, taken, world);
  },
};

const cure: EffectExecutor = {
  execute(caster, effect, target, world, cast) {
    const record = withFirstBuffs(caster, effect, target, world, cast);
    const amount = amountOfCure(caster, effect, target);
    const healing = new CastContext(CastSource.CURE, amount, caster.id, effect.skillID);
    addBuffs(target, effect.extraBuffs, world, record, healing);
    target.addAttr(AttrId.Life, amount);
    record.value = amount;
    addBuffs(target, effect.afterBuffs, world, record, healing);
    postRes(record, world);
    afterHurt(target, amount, world, healing);
  },
};

const buffsOnly: EffectExecutor = {
  execute(caster, effect, target, world, cast) {
    const record = withFirstBuffs(caster, effect, target, world, cast);
    addBuffs(target, effect.afterBuffs, world, record, cast);
    postRes(record, world);
  },
};

/** The caster strikes once more, at targets of its own choice. */
const attackAgain: EffectExecutor = {
  execute(caster, _effect, _target, world) {
    postRes(newRes(caster), world);
    const skill = caster.skills.find(({ skillKind }) => skillKind === SkillKind.Normal);
    if (skill) castSkill(caster, skill, world, new CastContext(CastSource.SKILL, 0, caster.id, skill.skillID));
  },
};

const showOnly: EffectExecutor = {
  execute(caster, effect, target, world) {
    postRes(newRes(target, caster, effect), world);
  },
};

/** `[172, 2]`: twice, and once more for each buff of kind 172. */
const repeat: EffectExecutor = {
  execute() {},
  repeatCount(caster, { extraBuffs: [kind, times = 1] }) {
    return caster.buffLst.reduce((count, buff) => (buff.kind === kind ? count + buff.stack : count), times);
  },
};

const executors: Partial<Record<EffectKind, EffectExecutor>> = {
  [EffectKind.None]: buffsOnly,
  [EffectKind.Damage]: damage,
  [EffectKind.Cure]: cure,
  [EffectKind.Normal]: attackAgain,
  [EffectKind.ChenXia]: showOnly,
  [EffectKind.Repeat]: repeat,
};

/** Effects of other kinds are shown and do nothing. */
export function executorOf(kind: EffectKind): EffectExecutor | undefined {
  return executors[kind];
}

function withFirstBuffs(
  caster: BattleUnit,
  effect: SkillEffect,
  target: BattleUnit,
  world: BattleWorld,
  cast: CastContext,
): ResultRecord {
  const record = newRes(target, caster, effect);
  addBuffs(target, effect.tempBuffs, world, record, cast, true);
  addBuffs(target, effect.hitBuffs, world, record, cast);
  return record;
}

function amountOfHit(caster: BattleUnit, effect: SkillEffect, target: BattleUnit, world: BattleWorld) {
  const { rate, rateAttr, extraBuffs } = effect;
  if (rateAttr === ValueBase.Atk) return strike(caster, rate, target, world);
  if (rateAttr !== ValueBase.SplitAtk) return baseValue(caster, target, effect);
  const sharers = world.units.filter(({ camp }) => camp === target.camp).length;
  return strike(caster, Math.min(extraBuffs[0] ?? 0, rate / sharers), target, world);
}

function amountOfCure(caster: BattleUnit, effect: SkillEffect, target: BattleUnit): number {
  if (effect.rateAttr !== ValueBase.Atk) return baseValue(caster, target, effect).value;
  const bonus = 1 + caster.getAttr(AttrId.Crue) + target.getAttr(AttrId.BeCrue);
  return Math.ceil(((caster.getAttr(AttrId.Atk) * effect.rate) / 1000) * bonus);
}

/** The dead get nothing of what their last blow took. */
function stealLife(caster: BattleUnit, taken: number, world: BattleWorld): void {
  const healed = Math.ceil(caster.getAttr(AttrId.LifeSteal) * taken);
  if (healed <= 0 || caster.isDead) return;
  caster.addAttr(AttrId.Life, healed);
  const record = newRes(caster);
  record.value = healed;
  postRes(record, world);
}
