import { AttrId } from '../../data/AttrId';
import { TargetSide } from '../../data/BattleEnum';
import { TargetSelect } from '../../data/TargetSelect';
import { CastSource } from '../BattleViewEnum';
import { type BattleUnit, isFighting } from './BattleUnit';
import type { BattleWorld } from './BattleWorld';
import type { TargetSelector } from './TargetSelector';

/** Each of them at most once, and none without a count. */
export const pickRandom: TargetSelector = (candidates, count, world) => {
  const picked: BattleUnit[] = [];
  while (picked.length < count && candidates.length)
    picked.push(candidates.splice(Math.floor(world.chance() * candidates.length), 1)[0]!);
  return picked;
};

/** At random from one row; only when nobody stands there, from the other one. */
const row =
  (isWanted: (unit: BattleUnit) => boolean): TargetSelector =>
  (candidates, count, world) => {
    const wanted = candidates.filter(isWanted);
    return pickRandom(wanted.length ? wanted : candidates, count, world);
  };

/** The first of the best. */
const best =
  (worth: (unit: BattleUnit) => number): TargetSelector =>
  ([first, ...others]) =>
    first ? [others.reduce((found, unit) => (worth(unit) > worth(found) ? unit : found), first)] : [];

const selectors: Partial<Record<TargetSelect, TargetSelector>> = {
  [TargetSelect.First]: (candidates, count) => (count < 0 ? candidates : candidates.slice(0, count)),
  [TargetSelect.Random]: pickRandom,
  [TargetSelect.All]: candidates => candidates,
  [TargetSelect.Front]: row(unit => unit.pos <= 2),
  [TargetSelect.Back]: row(unit => unit.pos > 2),
  [TargetSelect.HighLife]: best(unit => unit.life),
  [TargetSelect.LowLife]: best(unit => -unit.life),
  [TargetSelect.HighAtk]: best(unit => unit.getAttr(AttrId.Atk)),
  [TargetSelect.LowAtk]: best(unit => -unit.getAttr(AttrId.Atk)),
  [TargetSelect.TriggerTarget]: (candidates, _count, _world, cast) =>
    cast?.sourceKind === CastSource.TRIGGER ? candidates.filter(unit => unit.id === cast.targetId) : [],
};

export const selectorOf = (rule: TargetSelect): TargetSelector | undefined => selectors[rule];

/** Whom an effect may meet, in the order in which they joined. The caster itself may be dead. */
export function candidatesOf(caster: BattleUnit, side: TargetSide | undefined, world: BattleWorld): BattleUnit[] {
  if (side === TargetSide.Self) return [caster];
  const isFriend = side === TargetSide.Friend;
  if (!isFriend && side !== TargetSide.Enemy) return [];
  return world.units.filter(unit => isFighting(unit) && (unit.camp === caster.camp) === isFriend);
}
