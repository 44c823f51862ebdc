import { listOf } from '../../core/base/readJson';
import { AttrId } from '../../data/AttrId';
import { HitEvent, HitOutcome } from '../../data/BattleEnum';
import { CastSource } from '../BattleViewEnum';
import { flagOf } from '../world/amounts';
import type { BattleUnit } from '../world/BattleUnit';
import type { TriggerCondition } from '../world/TriggerCondition';

const flags: Partial<Record<HitEvent, number>> = {
  [HitEvent.Miss]: flagOf(HitOutcome.Miss),
  [HitEvent.Crit]: flagOf(HitOutcome.Crit),
  [HitEvent.Parry]: flagOf(HitOutcome.Parry),
};

/** `[2, 1, [5]]`: the holder's hit was critical. */
export const hitStatus: TriggerCondition = (_holder, _other, [, , outcomes], _world, hit) =>
  listOf(outcomes as number[]).some(outcome => (hit?.status ?? 0) & (flags[outcome as HitEvent] ?? 0));

/** `[3, 2]`: in every second round. */
export const roundStart: TriggerCondition = (_holder, _other, [, every], { round }) =>
  Number(every) > 0 && round % Number(every) === 0;

/** `[7, 2]`: a friend has lost life to somebody's hit. */
export const damage: TriggerCondition = (holder, _other, _condition, _world, hit) =>
  hit !== undefined && hit.fromId !== holder.id && hit.damage > 0;

/** `[8, 3]`: an enemy has fallen. */
export const death: TriggerCondition = (_holder, other) => other.isDead;

/** `[9, 1]`: that it was the holder is all that counts. */
export const always: TriggerCondition = () => true;

/** `[12, 1, 300]`: at most 300 per mille of the holder's life are left. */
export const lifeBelow: TriggerCondition = (_holder, other, [, , share]) =>
  perMille(other.life, other) <= Number(share);

/** `[17, 1, 300]`: the hit is worth at least 300 per mille of the holder's life. */
export const damageShare: TriggerCondition = (_holder, other, [, , share], _world, hit) =>
  hit?.sourceKind === CastSource.SKILL && perMille(hit.damage, other) >= Number(share);

/** `[19, 3, [6, 10]]`: an enemy has begun to burn or to freeze. */
export const buffAdd: TriggerCondition = (_holder, other, [, , kinds], _world, event) =>
  event !== undefined &&
  listOf(kinds as number[]).includes(event.buffKind) &&
  other.buffLst.some(({ kind }) => kind === event.buffKind);

/** `[21, 1, 172, 3]`: the holder has at least three buffs of kind 172. */
export const signNum: TriggerCondition = (_holder, { buffLst }, [, , wanted, num]) =>
  buffLst.filter(({ kind, isValid }) => kind === wanted && isValid).length >= Number(num);

const perMille = (life: number, unit: BattleUnit): number => (1000 * life) / unit.getBaseAttr(AttrId.Life);
