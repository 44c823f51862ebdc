import { expect, test } from 'vitest';
import { SkillKind } from '../../data/BattleEnum';
import { BuffKind } from '../../data/BuffKind';
import { fighter } from '../sampleFighters';
import { Bout, rules } from '../testing';
import { takeBuffs } from '../world/unitBuffs';
import { give } from './testing';

const { ReplaceNormal, ReplaceSkill } = BuffKind;
type Step = readonly [buff: number, skills: number[]];

/** Skill 1 is the normal one, 2 the other. Steps above 0 give a buff, those below 0 end it. */
test.each<[rule: string, steps: Step[]]>([
  [
    'lasts as long as its buff',
    [
      [5, [8, 2]],
      [-5, [1, 2]],
    ],
  ],
  [
    'renewed before it ends leaves the old skill',
    [
      [5, [8, 2]],
      [6, [9, 2]],
      [-5, [9, 2]],
      [-6, [1, 2]],
    ],
  ],
  [
    'can also end in the other order',
    [
      [5, [8, 2]],
      [6, [9, 2]],
      [-6, [8, 2]],
      [-5, [1, 2]],
    ],
  ],
  [
    'can meet any skill, also a substitute',
    [
      [5, [8, 2]],
      [7, [9, 2]],
      [-5, [9, 2]],
      [-7, [1, 2]],
    ],
  ],
  [
    'that meets no skill changes nothing',
    [
      [7, [1, 2]],
      [5, [8, 2]],
      [-7, [8, 2]],
      [-5, [1, 2]],
    ],
  ],
  [
    'by a skill that the tables lack changes nothing',
    [
      [4, [1, 2]],
      [-4, [1, 2]],
    ],
  ],
])('a swap of skills %s', (_rule, steps) => {
  rules(
    { 1: {}, 2: { type: SkillKind.Action }, 8: {}, 9: {} },
    {
      4: { kind: ReplaceNormal, args: [99] },
      5: { kind: ReplaceNormal, args: [8] },
      6: { kind: ReplaceNormal, args: [9] },
      7: { kind: ReplaceSkill, args: [[8, 9]] },
    },
  );
  const bout = new Bout([fighter(1001, { skills: [1, 2] })]);
  const unit = bout.unit(1001);
  const seen = steps.map(([buff]) => {
    if (buff > 0) give(bout, 1001, [buff]);
    else takeBuffs(unit, bout.world, ({ code }) => code === -buff);
    return unit.skills.map(({ skillID }) => skillID);
  });
  expect(seen).toEqual(steps.map(([, skills]) => skills));
});
