import { expect, test } from 'vitest';
import { AttrDisplay } from './AttrDisplay';
import { AttrId } from './AttrId';

test.each([
  ['flat', AttrId.Atk, '攻击'],
  ['percentage', AttrId.Atk + 500, '攻击'],
  ['second percentage of the whole team', AttrId.Atk + 1600, '全体攻击'],
  ['only the first four attributes have a second percentage', AttrId.Anger + 600, undefined],
  ['final damage reduction is never team-wide', AttrId.FinalDmgDown + 1000, undefined],
  ['guards against a class are percentages only', AttrId.WarriorSkillGuard, undefined],
  ['guard against a class', AttrId.WarriorSkillGuard + 500, '对战士技能免伤'],
  ['a name that tells the team already', AttrId.TeamFreeze + 1000, '全体冰冻'],
])('%s', (_, key, name) => {
  expect(AttrDisplay[key]?.name).toBe(name);
});
