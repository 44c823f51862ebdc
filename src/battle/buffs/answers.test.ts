import { expect, test } from 'vitest';
import { AttrId } from '../../data/AttrId';
import { TargetSide } from '../../data/BattleEnum';
import { BuffKind } from '../../data/BuffKind';
import { TriggerType } from '../../data/TriggerType';
import { CastSource } from '../BattleViewEnum';
import { fighter } from '../sampleFighters';
import { Bout, rules } from '../testing';
import { CastContext } from '../world/CastContext';
import { afterHurt } from '../world/hurt';
import { takeBuffs } from '../world/unitBuffs';
import { give } from './testing';

const { Atk, Life } = AttrId;

test('a conditional bonus follows its holder, whatever happens to others and to other bonuses', () => {
  const bonus = (share: number, amount: number) => [1501, [TriggerType.LifeBelow, TargetSide.Self, share, 0, amount]];
  rules(
    {},
    { 5: { kind: BuffKind.CondAttr, args: bonus(500, 2000) }, 6: { kind: BuffKind.CondAttr, args: bonus(900, 1000) } },
  );
  const bout = new Bout([fighter(1001), fighter(1002)]);
  const [holder, other] = [bout.unit(1001), bout.unit(1002)];
  give(bout, 1001, [5, 6]);
  const change = (unit: typeof holder, life: number) => {
    unit.addAttr(Life, life);
    if (life < 0) afterHurt(unit, life, bout.world, new CastContext(CastSource.BUFF, -life));
    return holder.getAttr(Atk);
  };
  const seen = [
    change(holder, -100),
    change(holder, -1000),
    change(holder, -1000),
    change(other, -100),
    change(holder, 1500),
    change(holder, -100),
  ];
  expect(seen).toEqual([1000, 1100, 1300, 1300, 1300, 1100]);
  takeBuffs(holder, bout.world, ({ code }) => code === 5);
  expect([holder.getAttr(Atk), change(holder, 2000), change(holder, -1)]).toEqual([1100, 1100, 1000]);
});

test('each buff for more targets widens the normal skill of its holder, and of nobody else', () => {
  rules(
    { 1: {} },
    { 5: { kind: BuffKind.ExtraTargets, amount: 1, duration: 2 }, 6: { kind: 149, amount: 1, duration: 1 } },
  );
  const bout = new Bout([1001, 2001, 2002, 2003, 2004].map(id => fighter(id, { skills: id < 2002 ? [1] : [] })));
  give(bout, 1001, [5, 6]);
  const rounds = [1, 2, 3].map(round => {
    const before = bout.hits.length;
    while (bout.world.round === round) bout.step();
    return bout.hits.slice(before).map(([unit]) => unit);
  });
  expect(rounds).toEqual([
    [2001, 2002, 2003, 1001],
    [2001, 2002, 1001],
    [2001, 1001],
  ]);
});

test.each([
  ['who gave the mark', 0, [BuffKind.Inert]],
  ['nobody when that one has fallen too', -4000, []],
])('a death rewards %s', (_whom, life, buffs) => {
  rules({}, { 5: { kind: BuffKind.DeathReward, args: [6] }, 6: { kind: BuffKind.Inert } });
  const bout = new Bout([fighter(1001), fighter(2001)]);
  give(bout, 2001, [5]);
  bout.unit(1001).addAttr(Life, life);
  const dead = bout.unit(2001);
  dead.addAttr(Life, -4000);
  afterHurt(dead, -4000, bout.world, new CastContext(CastSource.BUFF, 4000));
  expect(bout.unit(1001).buffLst.map(({ kind }) => kind)).toEqual(buffs);
});
