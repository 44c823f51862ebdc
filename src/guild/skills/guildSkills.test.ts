import { expect, test } from 'vitest';
import { guildSkills } from '../../../world/game/guild/skills';
import { answerNext } from '../../../world/game/server/testing';
import { veteran } from '../../../world/states/veteran';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { HeroClass } from '../../data/HeroClass';
import { RedDotKey } from '../../data/RedDotKey';
import { clock } from '../../engine/headless/drivers';
import { enterGame } from '../../testing';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { RewardPopup } from '../../ui/common/reward/RewardPopup';
import { UIMgr } from '../../ui/view/UIMgr';
import { GuildModule } from '../GuildModule';
import { GuildSkillProxy } from './GuildSkillProxy';
import { GuildSkillTable, type SkillNeed } from './skillTables';

const { Warrior, Tank } = HeroClass;
const skills = () => GuildModule.Ins.skills;
const coins = () => RoleCounterStore.Ins.getCounter(CurrencyType.GuildCoin);
const learn = (kind: number, num: number, classId = Warrior) =>
  GuildSkillProxy.Ins.upgradeSkill({ classId, kind, num });
const level = (kind: number) => skills().getSkillLevel(Warrior, kind);

/** The server knows these levels of the warrior's skills. */
function know(levels: object): void {
  answerNext(guildSkills, 'getSkillInfo', {
    info: { skillList: [{ classId: Warrior, levels: JSON.stringify(levels) }] },
  });
  GuildSkillProxy.Ins.requestSkillInfo();
}

test('members learn for coins, and get them back when they begin anew', () => {
  enterGame(veteran);
  const before = coins();
  learn(1, 5);
  learn(2, 1);
  learn(5, 1); // the one before it comes first
  expect([level(1), level(2), level(5), before - coins()]).toEqual([5, 1, 0, 390]);
  GuildSkillProxy.Ins.resetSkills({ classId: Warrior });
  clock.advance(1);
  UIMgr.Ins.close(RewardPopup);
  expect([skills().skillList, skills().resetCount, before - coins()]).toEqual([[], 1, 0]);
});

test.each<[string, object, kind: number, level: number, isOpen: boolean]>([
  ['a skill without conditions', {}, 1, 1, true],
  ['one whose predecessor is still too low', { 1: 1 }, 2, 1, false],
  ['one whose predecessor is far enough', { 1: 2 }, 2, 1, true],
  ['a senior one, with none of the two that would do', { 9: 1, 7: 1, 8: 1 }, 10, 2, false],
  ['a senior one, with one of them', { 9: 1, 7: 1, 8: 2 }, 10, 2, true],
  ['a senior one, without the one that it needs besides', { 8: 2 }, 10, 2, false],
  ['a level that does not exist', { 1: 6 }, 1, 7, false],
])('what can be learnt: %s', (_, levels, kind, next, isOpen) => {
  enterGame(veteran);
  know(levels);
  expect(skills().checkSkillConditions(Warrior, kind, next)).toBe(isOpen);
});

test('no skill waits for one that its class does not have', () => {
  enterGame(veteran);
  const isThere = (classId: HeroClass, [kind, level]: SkillNeed) => skills().rowOf(classId, kind, level) !== undefined;
  const stuck = [...GuildSkillTable.store.getValues()].filter(
    ({ classId, condition, anyCondition }) =>
      ![...(condition ?? []), ...(anyCondition ?? [])].every(need => isThere(classId, need)),
  );
  expect(stuck.map(({ id }) => id)).toEqual([]);
});

const hasDot = (classId: HeroClass) => RedDotMgr.Ins.hasDot(RedDotKey.GuildSkills + classId);
const own = (num: number) => RoleCounterStore.Ins.setCounter(CurrencyType.GuildCoin, num);

test('a dot leads only to what the player may learn and can pay', () => {
  enterGame(veteran);
  know({ 1: 6, 2: 1 });
  own(55); // the third skill costs 50, but waits for the second one, whose next level costs 60
  expect(hasDot(Warrior)).toBe(false);
  own(60);
  expect(hasDot(Warrior)).toBe(true);
});

test('who has looked at the skills is not reminded of them before there are more coins', () => {
  enterGame(veteran);
  const seen = () => [hasDot(Warrior), hasDot(Tank)];
  expect(seen()).toEqual([true, true]);
  skills().syncSkillCurrency(); // as the hall does
  skills().muteDots();
  learn(1, 1);
  expect(seen()).toEqual([false, false]);
  own(coins() + 1);
  expect(seen()).toEqual([true, true]);
});
