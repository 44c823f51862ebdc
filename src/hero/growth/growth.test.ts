import { beforeEach, expect, test, vi } from 'vitest';
import '../../net/entity/index';
import { BagModule } from '../../bag/BagModule';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import type { Sent } from '../../net/message/message';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import type { Hero } from '../../net/records/Hero';
import { SummonerInfo } from '../../net/records/Summoner';
import { SDKEventType } from '../../platform/SDKEventType';
import { SDKMgr } from '../../platform/SDKMgr';
import { RoleModule } from '../../player/RoleModule';
import { SummonerModule } from '../../player/summoner/SummonerModule';
import { HeroModule } from '../HeroModule';
import { HeroSlotModule } from '../slots/HeroSlotModule';
import { fillTables, heroRecord } from '../testing';
import { HeroGrowthRule as rule } from './HeroGrowthRule';
import { HeroTableStat } from './HeroTableStat';

beforeEach(() => {
  fillTables();
  SummonerModule.Ins.setInfo(ProtoCodec.create(SummonerInfo, { level: 30, grade: 2 }));
  vi.spyOn(RoleModule.Ins, 'getLevel').mockReturnValue(10);
});

const own = (coins: number) => RoleCounterStore.Ins.setCounter(CurrencyType.Gold, coins);
const costOf = (level: number, count: number) => rule.levelCostSum(level, count)[0]![2];

test.each([
  ['money for seven levels', 7, 20, 5, 5],
  ['money for three', 3, 20, 1, 1],
  ['no money at all: one level and its price', 0, 20, 1, 1],
  ['the cap lies before the larger steps', 50, 13, 1, 1],
  ['at the cap', 50, 10, 1, 1],
  ['all that there is', 80, 70, 50, 50],
])('how many levels a tap buys: %s', (_, paid, cap, upLevel, levels) => {
  own(paid && costOf(10, paid));
  expect(rule.levelUpPlan(10, cap)).toEqual({ upLevel, cost: [[1, 2, costOf(10, levels)]] });
});

test.each([
  ['below the next grade', 19, 0, 20, false],
  ['due for it', 20, 0, 20, true],
  ["the player's own level is lower", 20, 1, 30, false],
  ['at the highest grade', 150, 6, 30, false],
])('levels of a hero: %s', (_, level, sectionLevel, cap, isAtGradeUp) => {
  const hero = heroRecord('a', { level, sectionLevel });
  expect([rule.reachableLevelCap(hero), rule.isAtGradeUp(hero)]).toEqual([cap, isAtGradeUp]);
});

test('grades by level, and what they unlock', () => {
  expect([20, 21, 41].map(rule.gradeForLevel)).toEqual([0, 1, 2]);
  expect([1, 2, 3, 4, 99].map(grade => rule.gradeSkill(41000401, grade))).toEqual([4012, 4013, 4014, 0, 0]);
  expect([0, 3].map(rule.gradeText)).toEqual(['', '+3']);
  expect(HeroTableStat.extendedLevelCap).toBe(150);
});

const maxed = { code: 41400401, starLevel: 40, awakeLevel: 4, transformLevel: 6 };
const trained = { 1: 6000, 2: 60000, 3: 3000, 4: 300 };

test.each<
  [does: 'canLevelUp' | 'canGrow' | 'canRaisePotential', when: string, Sent<typeof Hero>, shards: number, can: boolean]
>([
  ['canLevelUp', 'with the money for all levels up to the cap', { level: 10 }, 0, true],
  ['canLevelUp', "at the player's own level", { level: 30, sectionLevel: 1 }, 0, false],
  ['canLevelUp', 'in a slot', { uuid: 'seated', level: 10 }, 0, false],
  ['canLevelUp', 'due for a grade, with the stones', { level: 20 }, 0, true],
  ['canLevelUp', "due for the player's own grade", { level: 60, sectionLevel: 2 }, 0, false],
  ['canGrow', 'with the shards for a star', {}, 10, true],
  ['canGrow', 'without them', {}, 9, false],
  ['canGrow', 'the player is too young for the star', { code: 41100401 }, 99, false],
  ['canGrow', 'the awakening goes first', { code: 41260401, starLevel: 26 }, 999, false],
  ['canGrow', 'a void hero', { code: 41000801 }, 99, false],
  ['canRaisePotential', 'with a shard', maxed, 1, true],
  ['canRaisePotential', 'without soul casting', { ...maxed, transformLevel: 5 }, 99, false],
  ['canRaisePotential', 'trained, with the shards for the next level', { ...maxed, potentialAttrs: trained }, 20, true],
  ['canRaisePotential', 'trained, without them', { ...maxed, potentialAttrs: trained }, 19, false],
])('%s: %s', (check, _, fields, shards, can) => {
  own(1_000_000);
  BagModule.Ins.setAll([
    { code: 30000007, num: 80 },
    { code: 30800401, num: shards },
    { code: 30800801, num: 99 },
  ]);
  HeroSlotModule.Ins.setSlots('[[1,"seated"]]');
  expect(HeroModule.Ins[check](heroRecord('a', fields))).toBe(can);
});

test('the host celebrates each grade once, and stars of the best heroes only', () => {
  UserCacheMgr.Ins.login(7);
  const notices: unknown[] = [];
  SDKMgr.Ins.on(SDKEventType.NativeNotice, (_, [kind]) => notices.push(kind), notices);
  const note = (fields: Sent<typeof Hero>, kind: number) => HeroModule.Ins.noteMilestone(heroRecord('a', fields), kind);
  note({ sectionLevel: 1 }, 1);
  note({ sectionLevel: 1, code: 41000001 }, 1);
  note({ sectionLevel: 2 }, 1);
  note({ starLevel: 4, code: 41040001 }, 2);
  note({ starLevel: 4, code: 41040401 }, 2);
  expect(notices).toEqual([1, 2]);
});
