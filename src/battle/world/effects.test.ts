import { expect, test, vi } from 'vitest';
import { AttrId } from '../../data/AttrId';
import { TargetSide, ValueBase } from '../../data/BattleEnum';
import { BuffKind } from '../../data/BuffKind';
import { EffectKind } from '../../data/EffectKind';
import { TargetSelect } from '../../data/TargetSelect';
import { TriggerType } from '../../data/TriggerType';
import type { BuffRow } from '../../data/tables/BuffTable';
import type { BattleRes } from '../BattleRes';
import { fighter } from '../sampleFighters';
import { Bout, rules } from '../testing';
import { BuffInstance } from './BuffInstance';
import { getHandler } from './buffHandlers';
import { addBuffsWithResult } from './unitBuffs';

type Attrs = Partial<Record<AttrId, number>>;
const { Defence, Crit, CritHurt, Miss, Parry, ParryPower, LifeSteal, Crue, BeCrue } = AttrId;
const MISS = 1;
const CRIT = 2;
const PARRY = 4;

/** The attacker has 1000 attack; 400 defence of the target halves it. */
test.each<[rule: string, rate: number, attacker: Attrs, target: Attrs, damage: number, status: number]>([
  ['defence takes its share', 1500, {}, {}, 750, 0],
  ['at most 70 %, and a part of a point counts whole', 1000, {}, { [Defence]: 3000 }, 301, 0],
  ['a critical hit comes on top', 1500, { [Crit]: 1, [CritHurt]: 0.5 }, {}, 1875, CRIT],
  ['a parry takes a part of it', 1500, { [ParryPower]: 0.2 }, { [Parry]: 1 }, 600, PARRY],
  ['a parry never heals', 1500, { [ParryPower]: 2 }, { [Parry]: 1 }, 0, PARRY],
  ['a miss does nothing', 1500, { [Crit]: 1 }, { [Miss]: 1 }, 0, MISS],
])('a blow: %s', (_rule, rate, attacker, target, damage, status) => {
  rules({ 1: { effects: [{ rate }] } });
  const bout = new Bout([fighter(1001, { skills: [1], attrs: attacker }), fighter(2001, { attrs: target })]).step(2);
  expect(bout.hits).toEqual([[2001, damage ? -damage : 0, status]]);
  expect([bout.unit(2001).life, bout.unit(2001).anger]).toEqual([4000 - damage, damage ? 60 : 50]);
});

test.each<[rule: string, base: ValueBase, rate: number, extra: number[], damage: number]>([
  ['of the missing life', ValueBase.TMLife, 300, [], 900],
  ['of the attack, whatever the defence', ValueBase.AtkP, 1200, [], 1200],
  ['shared by a whole side', ValueBase.SplitAtk, 1200, [800], 150],
])('damage %s', (_what, base, rate, extra, damage) => {
  rules({ 1: { effects: [{ base, rate, extra }] } });
  const others = [2002, 2003, 2004].map(id => fighter(id));
  const bout = new Bout([fighter(1001, { skills: [1] }), fighter(2001, { life: 1000 }), ...others]).step(2);
  expect(bout.hits).toEqual([[2001, -damage, 0]]);
});

test('what a unit has done in this round can be the measure of its next blow', () => {
  rules({ 1: { effects: [{}, { base: ValueBase.Damage, rate: 300 }] } });
  const bout = new Bout([fighter(1001, { skills: [1] }), fighter(2001)]).step(2);
  expect(bout.hits.map(([, value]) => value)).toEqual([-500, -150]);
});

test('a cure tells what it is worth, also when less life was missing', () => {
  const cure = { kind: EffectKind.Cure, side: TargetSide.Friend, rule: [TargetSelect.LowLife], rate: 500 };
  rules({ 1: { effects: [cure] } });
  const healed = fighter(1002, { life: 3900, attrs: { [BeCrue]: 0.1 } });
  const bout = new Bout([fighter(1001, { skills: [1], attrs: { [Crue]: 0.2 } }), healed, fighter(2001)]).step(2);
  expect(bout.hits).toEqual([[1002, 650, 0]]);
  expect(bout.unit(1002).life).toBe(4000);
});

test.each([
  ['heals the attacker by a part of the damage', 1000, 1050],
  ['gives nothing to an attacker who has died meanwhile', 0, 0],
])('stealing life %s', (_rule, life, left) => {
  rules({ 1: {} });
  const bout = new Bout([fighter(1001, { skills: [1], attrs: { [LifeSteal]: 0.1 } }), fighter(2001)]).step();
  bout.unit(1001).addAttr(AttrId.Life, life - 4000);
  bout.step();
  expect(bout.unit(1001).life).toBe(left);
  expect(bout.results.filter(({ entityId, skillId }) => entityId === 1001 && !skillId).at(-1)?.effect?.value).toBe(
    left - life,
  );
});

test('a skill strikes once more for each mark on its caster', () => {
  const repeat = { kind: EffectKind.Repeat, side: 0 as const, extra: [BuffKind.Silence, 2] };
  rules({ 1: { effects: [repeat, { rate: 100 }, { rate: 10 }] } }, { 5: { kind: BuffKind.Silence } });
  const bout = new Bout([fighter(1001, { skills: [1] }), fighter(2001)]);
  addBuffsWithResult(bout.unit(1001), [5, 5], bout.world);
  expect(bout.step(2).hits.map(([, value]) => value)).toEqual([-50, -50, -50, -50, -5]);
});

test('all buffs of an effect are told, and know who gave them', () => {
  const onAdd = vi.spyOn(getHandler(BuffKind.Silence)!, 'onAdd');
  const buff = { kind: BuffKind.Silence };
  const before = { buffs: [1], buffsFirst: true, tempBuffs: [2] };
  const cure = { kind: EffectKind.Cure, side: TargetSide.Friend, ...before, extra: [3] };
  rules(
    { 7: { effects: [before, cure, { kind: EffectKind.None, buffs: [4] }] } },
    { 1: buff, 2: buff, 3: buff, 4: buff },
  );
  const bout = new Bout([fighter(1001, { skills: [7] }), fighter(2001)]).step(2);
  const told = bout.results.filter(({ skillId }) => skillId).map(({ effect }) => effect!.buffAdd?.length);
  expect(told).toEqual([2, 3, 1]);
  expect(onAdd.mock.calls.map(([, , , cast]) => [cast?.fromId, cast?.skillID])).toEqual(Array(6).fill([1001, 7]));
});

test.each([
  ['one more than the skill picks', [TargetSelect.First, 1], 2],
  ['nobody more than all', [TargetSelect.First], 3],
])('with an extra target the blow meets %s', (_whom, rule, met) => {
  rules({ 1: { effects: [{ rule }] } });
  const bout = new Bout([fighter(1001, { skills: [1] }), ...[2001, 2002, 2003].map(id => fighter(id))]);
  const wider = new BuffInstance(
    {} as never,
    { onTrigger: (_holder, _other, _buff, _world, cast) => void cast!.extraTargets++ },
    0,
  );
  bout.world.triggers.subscribe(TriggerType.NormalCast, bout.unit(1001), wider);
  expect(bout.step(2).hits).toHaveLength(met);
});

test('a buff that ends tells how its unit is afterwards', () => {
  rules({});
  const bout = new Bout([fighter(1001), fighter(2001)]);
  const unit = bout.unit(1001);
  const row = { duration: 1 } as BuffRow;
  unit.buffLst.push(new BuffInstance(row, { onRoundEnd: () => unit.addAttr(AttrId.Life, -100) }, 5));
  const [{ effect }] = bout.step(2).results as [BattleRes];
  expect(effect).toMatchObject({ entityId: 1001, life: 3900, buffDel: [5] });
});
