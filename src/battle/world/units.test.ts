import { expect, test, vi } from 'vitest';
import { AttrId } from '../../data/AttrId';
import { SkillKind } from '../../data/BattleEnum';
import { TriggerType } from '../../data/TriggerType';
import { fighter } from '../sampleFighters';
import { Bout, rules } from '../testing';
import { AttrValue } from './AttrValue';

const { Atk, Life, Anger, Crit } = AttrId;
type Change = [points: number, share: number];

test.each<[rule: string, id: AttrId, base: number, changes: Change[], values: number[]]>([
  [
    'life stays between 0 and its base',
    Life,
    1000,
    [
      [-300, 0],
      [500, 0],
      [-5000, 0],
    ],
    [700, 1000, 0],
  ],
  ['a part of a life counts whole', Life, 999, [[0, -0.5]], [500]],
  [
    'points come before shares, and nothing falls below 0',
    Atk,
    100,
    [
      [20, 0.5],
      [-500, 0],
    ],
    [180, 0],
  ],
  [
    'rates change by shares only',
    Crit,
    0.2,
    [
      [5, 0],
      [0, 0.1],
      [0, -2],
    ],
    [0.2, 0.3, 0],
  ],
  [
    'two falls of 60 % end without a trace',
    Atk,
    100,
    [
      [0, -0.6],
      [0, -0.6],
      [0, 0.6],
      [0, 0.6],
    ],
    [40, 0, 40, 100],
  ],
])('%s', (_rule, id, base, changes, values) => {
  const attr = new AttrValue(id, base);
  const seen = changes.map(([points, share]) => {
    attr.add(points, share);
    return attr.value;
  });
  expect(seen.map(value => Math.round(value * 1e9) / 1e9)).toEqual(values);
});

test.each<[rule: string, life: number, given: number, hit: number, left: number]>([
  ['a full unit has nothing to give back', 4000, 500, 0, 4000],
  ['only what was given is taken back', 3800, 500, 0, 3800],
  ['nobody dies of it', 1000, 500, -1200, 1],
  ['what was taken comes back', 1000, -400, -100, 900],
  ['the dead get nothing back', 1000, -400, -600, 0],
])('life from a buff: %s', (_rule, life, given, hit, left) => {
  const unit = new Bout([fighter(1001, { life })]).unit(1001);
  const change = unit.changeAttr(Life, given);
  unit.addAttr(Life, hit);
  unit.undoAttr(change);
  expect(unit.life).toBe(left);
});

test('a unit knows its skills and those that come with them, but not what they bring in turn', () => {
  rules({
    1: { type: SkillKind.Action, linked: [3, 4] },
    2: { type: SkillKind.Normal },
    3: { type: SkillKind.Passive, trigger: [TriggerType.Hurt] },
    4: { type: SkillKind.Passive, linked: [5] },
    5: { type: SkillKind.Passive },
    6: { effects: [] },
  });
  const unit = new Bout([fighter(2003, { skills: [1, 6, 2, 99] })]).unit(2003);
  const { camp, pos, skills, passives } = unit;
  expect({ camp, pos, skills: skills.map(skill => skill.skillID), passives: [...passives.keys()] }).toEqual({
    camp: 2,
    pos: 3,
    skills: [2, 1],
    passives: [3, 4],
  });
});

test('attributes that nobody can read leave life and anger', () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const unit = new Bout([{ ...fighter(1001, { life: 50, anger: 30 }), attrs: '{1:' }]).unit(1001);
  expect([unit.getAttr(Atk), unit.life, unit.getBaseAttr(Life), unit.getBaseAttr(Anger)]).toEqual([0, 50, 4000, 100]);
  expect(log).toHaveBeenCalled();
});
