import { expect, test } from 'vitest';
import { AttrId } from '../../data/AttrId';
import { BattleResult } from '../../data/BattleEnum';
import { WinWay } from '../BattleViewEnum';
import { fighter } from '../sampleFighters';
import { Bout, rules } from '../testing';
import { fight } from './fight';

const { Win, Lose } = BattleResult;

test.each<[rule: string, way: WinWay, lives: [attacker: number, defender: number], result: BattleResult | undefined]>([
  ['is won when no defender is left', WinWay.Normal, [100, 0], Win],
  ['is lost when no attacker is left', WinWay.Normal, [0, 100], Lose],
  ['is lost when nobody is left', WinWay.Normal, [0, 0], Lose],
  ['goes on while both sides stand', WinWay.Normal, [100, 100], undefined],
  ["can't be lost in the tutorial", WinWay.Guide, [0, 100], undefined],
  ['can be won there by the fallen', WinWay.Guide, [0, 0], Win],
])('a battle %s', (_rule, way, lives, result) => {
  rules({});
  const bout = new Bout([fighter(1001), fighter(2001)]);
  bout.world.winWay = way;
  bout.step();
  bout.unit(1001).addAttr(AttrId.Life, lives[0] - 4000);
  bout.unit(2001).addAttr(AttrId.Life, lives[1] - 4000);
  bout.world.unitDied = true;
  bout.step();
  expect(bout.world.isEnd ? bout.world.battleResult : undefined).toBe(result);
});

test('a battle that takes too long is lost after its last round', () => {
  rules({});
  const bout = new Bout([fighter(1001), fighter(2001)]);
  bout.world.maxRound = 3;
  while (!bout.world.isEnd) bout.step();
  expect([bout.world.round, bout.world.turns, bout.world.battleResult]).toEqual([4, 6, Lose]);
});

test('the last blow of the last round still wins', () => {
  rules({ 7: {} });
  const last = fighter(1001, { skills: [7], attrs: { [AttrId.Speed]: 1 } });
  expect(fight([last, fighter(2001, { life: 100 })], 1, 1).battleResult).toBe(Win);
});
