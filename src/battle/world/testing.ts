import { AttrId } from '../../data/AttrId';
import { SkillKind, ValueBase } from '../../data/BattleEnum';
import { BuffKind } from '../../data/BuffKind';
import { EffectKind } from '../../data/EffectKind';
import { TargetSelect } from '../../data/TargetSelect';
import { TriggerType } from '../../data/TriggerType';
import { rules } from '../testing';
import { getHandler } from './buffHandlers';
import type { Chance } from './chance';

const members = (enumeration: object) => Object.values(enumeration).filter(value => typeof value === 'number');
const range = (from: number, count: number) => Array.from({ length: count }, (_, i) => from + i);

const normals = range(1, 5);
const actions = range(11, 5);
const passives = range(21, 15);
/** What happens most. */
const events = [TriggerType.RoundStart, TriggerType.Damage, TriggerType.NormalCast, TriggerType.Hurt];
/** Those of the first list bring no others with them. */
const plainBuffs = range(101, 5);
const buffs = range(111, 15);
/** Only passives give it: an action skill that did would never end. */
const ACTION_STACK = 131;

/**
 * For this test there are skills and buffs that nobody would write: every kind of effect, buff and condition, with any
 * numbers. Gives the skills of one fighter at each call.
 */
export function randomRules(chance: Chance): () => number[] {
  const upTo = (most: number) => Math.floor(chance() * (most + 1));
  const any = <T>(list: readonly T[]) => list[upTo(list.length - 1)]!;
  const some = <T>(most: number, list: readonly T[]) => range(0, upTo(most)).map(() => any(list));
  const kinds = members(BuffKind).filter(kind => kind !== BuffKind.ActionStack && getHandler(kind));
  const attrCode = () => any([1000, 1500, 2000, 2500]) + any([AttrId.Atk, AttrId.Life, any(members(AttrId))]);
  const condition = () => {
    const asked = any<number | number[]>([upTo(3), upTo(1000), any(kinds), some(5, kinds), [1 + upTo(5)]]);
    return [any([...events, any(members(TriggerType))]), 1 + upTo(5), asked, upTo(3), upTo(5000)];
  };
  const shapes: Partial<Record<BuffKind, () => unknown>> = {
    [BuffKind.Dispel]: () => some(6, kinds),
    [BuffKind.ReplaceNormal]: () => [any([...normals, ...actions])],
    [BuffKind.ReplaceSkill]: () => [[any([...normals, ...actions]), any([...normals, ...actions])]],
    [BuffKind.NullifyHit]: () => [any([17, 2, 12]), upTo(1000), any([upTo(1000), [5]])],
    [BuffKind.DeathReward]: () => some(3, plainBuffs),
    [BuffKind.CondAttr]: () => [attrCode(), condition()],
    [BuffKind.StackBurst]: () => [upTo(3000), upTo(3000)],
    [BuffKind.StackConvert]: () => some(3, plainBuffs),
    [BuffKind.CounterGuard]: () => [any(passives)],
  };
  /** Now and then those of another kind. */
  const args = (kind: BuffKind) => (chance() < 0.9 ? shapes[kind] : any(Object.values(shapes)))?.();
  const buff = (kind: number, withArgs = true) => ({
    kind,
    chance: any([1000, 500]),
    amount: any([upTo(4), upTo(1000), upTo(10_000)]),
    duration: upTo(3),
    args: withArgs ? args(kind) : undefined,
  });
  /** An attack that attacks again would never end. */
  const anyEffect = () => any(members(EffectKind));
  const effect = (type: SkillKind) => ({
    kind: any([EffectKind.None, EffectKind.Damage, EffectKind.Cure, type === SkillKind.Passive ? anyEffect() : 0]),
    side: 1 + upTo(2),
    rule: any([[], [any(members(TargetSelect)), upTo(3)]]),
    rate: upTo(2000),
    base: any([ValueBase.Atk, any(members(ValueBase))]),
    buffs: some(3, type === SkillKind.Passive ? [...buffs, ACTION_STACK] : buffs),
    buffsFirst: chance() < 0.5,
    tempBuffs: some(1, buffs),
    extra: any([[], some(3, buffs), [any(kinds), upTo(2)]]),
  });
  const skills = (ids: number[], type: SkillKind) =>
    ids.map(id => {
      const trigger = type === SkillKind.Passive ? condition() : undefined;
      const effects = range(0, 1 + upTo(2)).map(() => effect(type));
      return [id, { type, cost: type === SkillKind.Action ? 100 : 0, limit: 1 + upTo(4), trigger, effects }];
    });
  rules(
    Object.fromEntries([
      ...skills(normals, SkillKind.Normal),
      ...skills(actions, SkillKind.Action),
      ...skills(passives, SkillKind.Passive),
    ]),
    Object.fromEntries([
      ...plainBuffs.map(id => [id, buff(any([BuffKind.Benumb, BuffKind.Firing, BuffKind.Shield8, attrCode()]), false)]),
      ...buffs.map(id => [id, buff(any([any(kinds), any(kinds), attrCode()]))]),
      [ACTION_STACK, { kind: BuffKind.ActionStack }],
    ]),
  );
  return () => [any(normals), any(actions), ...range(0, 4).map(() => any(passives))];
}
