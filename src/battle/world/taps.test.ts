import { beforeEach, expect, test } from 'vitest';
import { AttrId } from '../../data/AttrId';
import { SkillKind } from '../../data/BattleEnum';
import { TargetSelect } from '../../data/TargetSelect';
import { Vec3Value } from '../../data/Vec3Value';
import { EntityKind, TorchEntityId } from '../BattleViewEnum';
import { fighter } from '../sampleFighters';
import { Bout, rules } from '../testing';
import { CommandLoop } from './CommandLoop';
import { shamCopy } from './taps';

let bout: Bout;

/** What is to be seen of the strikes: the target, the damage that is told, and the place. */
const strikes = () =>
  bout.pending.map(({ entityId, effect, cmdVo, isSham }) => [entityId, effect!.value, cmdVo?.pos.x, isSham]);

beforeEach(() => {
  rules({ 1000: {}, 1001: { type: SkillKind.Action, effects: [{ rule: [TargetSelect.All] }] } });
  const figure = fighter(TorchEntityId, {
    entityKind: EntityKind.TORCH,
    skills: [1000, 1001],
    attrs: { [AttrId.Atk]: 3000 },
  });
  bout = new Bout([fighter(1001), figure, fighter(2001), fighter(2002)]);
});

test("a tap strikes one enemy where it was, and a shot by itself all; defence doesn't count", () => {
  bout.world.cmd.push({ pos: new Vec3Value(7) }, {});
  bout.step();
  expect(strikes()).toEqual([
    [2001, 0, 7, false],
    [2001, 0, undefined, false],
    [2002, 0, undefined, false],
  ]);
  bout.world.shownCmdResults.push(...bout.pending);
  bout.step();
  expect([2001, 2002].map(id => bout.unit(id).life)).toEqual([0, 1000]);
  expect(bout.results.at(-1)).toMatchObject({ entityId: 2002, effect: { value: -3000, life: 1000 } });
});

test("while the server's rounds are played, taps are only shown", () => {
  bout.world.cmd.push({ pos: new Vec3Value(7) });
  CommandLoop.tick(bout.world);
  shamCopy(bout.world, new Vec3Value(9));
  expect(strikes()).toEqual([
    [2001, -3000, 7, true],
    [2001, -3000, 9, true],
  ]);
  bout.world.shownCmdResults.push(bout.pending[1]!);
  expect(bout.step().unit(2001).life).toBe(4000);
});
