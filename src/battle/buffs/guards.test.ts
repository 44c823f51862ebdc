import { expect, test } from 'vitest';
import { AttrId } from '../../data/AttrId';
import { SkillKind, TargetSide } from '../../data/BattleEnum';
import { BuffKind } from '../../data/BuffKind';
import { EffectKind } from '../../data/EffectKind';
import { TriggerType } from '../../data/TriggerType';
import { fighter } from '../sampleFighters';
import { Bout, rules } from '../testing';
import { give } from './testing';

const { Shield4, Shield8, Shield5, DamageCut, NullifyHit } = BuffKind;
const CRIT = 2;
const LOSE = 16;
type Buffs = Parameters<typeof rules>[1];

/** 500 damage, or 1000 when it is critical. */
test.each<[rule: string, buffs: Buffs, hit: [value: number, status: number], shield: number]>([
  ['a shield', { 5: { kind: Shield8, amount: 700 } }, [0, 0], 200],
  ['a shield by the life of who gave it', { 5: { kind: Shield4, amount: 100 } }, [-100, 0], 0],
  [
    'several one after the other',
    { 5: { kind: Shield8, amount: 300 }, 6: { kind: Shield5, amount: 500 } },
    [0, 0],
    300,
  ],
  [
    'a cut, of what the shield lets through',
    { 5: { kind: Shield8, amount: 300 }, 6: { kind: DamageCut, amount: 500 } },
    [-100, 0],
    0,
  ],
  ['a guard against heavy hits', { 5: { kind: NullifyHit, amount: 125, args: [17, 500] } }, [0, LOSE], 0],
  ['not a light one', { 5: { kind: NullifyHit, amount: 126, args: [17, 500] } }, [-500, 0], 0],
  ['nothing against the chance', { 5: { kind: NullifyHit, amount: 125, args: [17, 499] } }, [-500, 0], 0],
])('what wards off a hit: %s', (_rule, buffs, hit, shield) => {
  rules({ 1: {} }, buffs);
  const bout = new Bout([fighter(1001, { skills: [1] }), fighter(2001)]);
  give(bout, 2001, Object.keys(buffs!).map(Number));
  bout.step(2);
  expect(bout.hits).toEqual([[2001, ...hit]]);
  expect(bout.results.at(-1)!.effect!.shield).toBe(shield);
});

test.each([
  ['wards off critical hits', 1, [0, CRIT + LOSE]],
  ['lets others through', 0, [-500, 0]],
])('a guard against critical hits %s', (_rule, crit, hit) => {
  rules({ 1: {} }, { 5: { kind: NullifyHit, args: [TriggerType.HitStatus, 500, [5]] } });
  const bout = new Bout([fighter(1001, { skills: [1], attrs: { [AttrId.Crit]: crit } }), fighter(2001)]);
  give(bout, 2001, [5]);
  expect(bout.step(2).hits).toEqual([[2001, ...hit]]);
});

test.each([
  ['what goes beyond the full life', 3900, 200],
  ['nothing when life is still missing', 3600, 0],
])('the shield of a cure is %s', (_rule, life, shield) => {
  const cure = { kind: EffectKind.Cure, side: TargetSide.Friend, rate: 300, extra: [5] };
  rules({ 1: { effects: [cure] } }, { 5: { kind: Shield5, amount: 1000 } });
  const bout = new Bout([fighter(1001, { skills: [1], life }), fighter(2001)]).step(2);
  expect([bout.results.at(-1)!.effect!.shield, bout.unit(1001).buffLst.length]).toEqual([shield, shield ? 1 : 0]);
});

test('a counter guard answers each hit until the round ends', () => {
  const guard = { kind: BuffKind.CounterGuard, args: [9] };
  rules({ 1: { effects: [{}, {}] }, 9: { type: SkillKind.Passive, effects: [{ rate: 100 }] } }, { 5: guard });
  const bout = new Bout([fighter(1001, { skills: [1] }), fighter(2001)]);
  give(bout, 2001, [5]);
  const hits = () => bout.hits.map(([unit, value]) => [unit, value]);
  while (bout.world.round < 3) bout.step();
  expect(hits()).toEqual([
    [2001, 0],
    [2001, 0],
    [1001, -50],
    [1001, -50],
    [2001, -500],
    [2001, -500],
  ]);
});
