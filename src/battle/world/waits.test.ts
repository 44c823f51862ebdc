import { beforeEach, expect, test } from 'vitest';
import { SkillKind, TargetSide } from '../../data/BattleEnum';
import { TriggerType } from '../../data/TriggerType';
import { fighter } from '../sampleFighters';
import { Bout, rules } from '../testing';
import { castSkill } from './casts';

const BLOW = 1;
const COUNTER = 2;
const ENCORE = 3;
let bout: Bout;

/** Who has cast what is still to be seen. */
const toSee = () => bout.pending.map(({ casterId, skillId }) => [casterId, skillId]);
const finish = (fromId: number, skillID: number, lastId?: number) =>
  bout.world.finishedSkills.push({ fromId, skillID, lastId });

beforeEach(() => {
  const onEnd = [TriggerType.SkillEnd, TargetSide.Self];
  rules({ [BLOW]: {}, [COUNTER]: {}, [ENCORE]: { type: SkillKind.Passive, trigger: onEnd, limit: 1 } });
  bout = new Bout([fighter(1001, { skills: [BLOW, ENCORE] }), fighter(2001, { skills: [COUNTER] })]);
  bout.isWatched = false;
  bout.step();
});

test('a hit happens when it has been seen; the next unit acts when the whole skill has been', () => {
  bout.world.shownResults.push(bout.pending[0]!);
  bout.step(3, 1);
  expect([bout.hits, toSee()]).toEqual([[[2001, -500, 0]], [[1001, BLOW]]]);
  finish(1001, BLOW);
  bout.step();
  finish(1001, ENCORE);
  bout.step();
  expect(toSee()).toEqual([
    [1001, BLOW],
    [1001, ENCORE],
    [2001, COUNTER],
  ]);
});

test('what has not been seen for five seconds never happens', () => {
  bout.step(5, 1);
  expect(toSee()).toHaveLength(1);
  bout.step(1, 0.1);
  expect(toSee()).toHaveLength(2);
  bout.world.shownResults.push(bout.pending[0]!);
  expect(bout.step().hits).toEqual([]);
});

test('the end of a show leaves the hits of a second cast of the same skill', () => {
  const unit = bout.unit(1001);
  castSkill(unit, unit.skills[0]!, bout.world);
  const [first, second] = bout.pending;
  finish(1001, BLOW, first!.idxID);
  bout.step();
  bout.world.shownResults.push(first!, second!);
  expect(bout.step().hits).toEqual([[2001, -500, 0]]);
});

test('a skill that was answered ends too, and what follows comes before the next turn', () => {
  const other = bout.unit(2001);
  castSkill(other, other.skills[0]!, bout.world);
  finish(1001, BLOW);
  bout.step();
  finish(2001, COUNTER);
  bout.step();
  expect(toSee()).toEqual([
    [1001, BLOW],
    [2001, COUNTER],
    [1001, ENCORE],
  ]);
});

test('a hit outlives the skill that it came from', () => {
  const unit = bout.unit(1001);
  unit.skills = [];
  bout.see(bout.pending[0]!);
  expect(bout.step().hits).toEqual([[2001, -500, 0]]);
});

test('attackers who follow one another wait for their hits only', () => {
  bout = new Bout([1001, 1002, 2001].map(id => fighter(id, { skills: [BLOW] })));
  bout.isWatched = false;
  bout.world.shownResults.push(...bout.step().pending);
  bout.step(1, 0.1);
  expect(toSee()).toEqual([
    [1001, BLOW],
    [1002, BLOW],
  ]);
});
