import { beforeEach, expect, test, vi } from 'vitest';
import { Adventure } from '../../../world/game/adventure/adventure';
import { Heroes } from '../../../world/game/hero/heroes';
import { Summoner } from '../../../world/game/player/summoner';
import type { Player } from '../../../world/game/server/Player';
import { give } from '../../../world/game/things';
import { RiskProxy } from '../../adventure/RiskProxy';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { toast } from '../../core/open/toast';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { RedDotKey } from '../../data/RedDotKey';
import { HeroProxy } from '../../hero/HeroProxy';
import type { SummonerInfo } from '../../net/records/Summoner';
import { SDKMgr } from '../../platform/SDKMgr';
import { enterGame } from '../../testing';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { SkinProxy } from './SkinProxy';
import { SEEN_SKINS, SummonerModule } from './SummonerModule';
import { SummonerModuleEventType } from './SummonerModuleEventType';
import { SummonerProxy } from './SummonerProxy';
import { SummonerRankRules as rule } from './SummonerRankRules';
import { SummonerSkillKey } from './SummonerSkillKey';

const { SummonerRankUp, SummonerSkill, MenuHero, AvatarSummonerSkin } = RedDotKey;
const STONE = 30000188;

let player: Player;
const me = () => SummonerModule.Ins;

beforeEach(() => {
  player = enterGame();
});

/** As the world keeps it from now on. */
function become(fields: Partial<Record<keyof SummonerInfo, unknown>>): void {
  Object.assign(player.get(Summoner).info, fields);
  SummonerProxy.Ins.requestInfo();
}

const setGold = (gold: number) => RoleCounterStore.Ins.setCounter(CurrencyType.Gold, gold);

test.each([
  ['nothing but the next level when there is no room', 30, 30, 1e9, 1, 2140],
  ['one level when five would pass the cap', 30, 33, 1e9, 1, 2140],
  ['five that just fit', 30, 35, 1e9, 5, 12_140],
  ['the most that can be paid', 30, 90, 90_000, 10, 28_200],
  ['one even without a coin', 30, 90, 0, 1, 2140],
])('the level button offers %s', (_, from, to, gold, upLevel, price) => {
  setGold(gold);
  expect(rule.calcLevelUp(from, to)).toEqual({ upLevel, cost: [[1, 2, price]] });
});

test('levels end with the rank, with the heroes, and at last with the table', () => {
  expect([2, 7, 8, 99].map(rule.levelCapOfRank)).toEqual([35, 120, 150, 150]);
  expect(rule.reachableLevel(50)).toEqual({ reachLevel: 35, needHeroLevel: 10 });
  player.get(Heroes).raise(21, 0);
  HeroProxy.Ins.requestHeroList();
  expect(rule.reachableLevel(50)).toEqual({ reachLevel: 50, needHeroLevel: 0 });
});

test('a level is paid, tells everybody, and ends where the next rank begins', () => {
  const steps = vi.spyOn(SDKMgr.Ins, 'reportStep');
  const news: string[] = [];
  const { InfoChanged, SkillsChanged } = SummonerModuleEventType;
  for (const type of [InfoChanged, SkillsChanged]) me().on(type, () => news.push(SummonerModuleEventType[type]), news);
  const done = vi.fn();
  SummonerProxy.Ins.levelUp({ num: 5 }, [done]);
  expect([me().level, me().attack, RoleCounterStore.Ins.getCounter(CurrencyType.Gold), done.mock.calls.length]).toEqual(
    [35, 145, 52_000 - 12_140, 1],
  );
  expect([news, steps.mock.calls.flat()]).toEqual([
    ['InfoChanged', 'SkillsChanged'],
    [10000100, 3200, 2800],
  ]);
  SummonerProxy.Ins.levelUp({ num: 1 }, [done]);
  expect([me().level, done.mock.calls.length, rule.needAdvance()]).toEqual([35, 1, true]);
  SummonerProxy.Ins.advance([done]);
  expect([me().info?.grade, rule.needAdvance(), done.mock.calls.length]).toEqual([3, false, 2]);
});

test('dots remind of a level, of a rank and of a skill, as long as they can be paid', () => {
  const dots = () => [SummonerRankUp, SummonerSkill].map(key => RedDotMgr.Ins.hasDot(key));
  expect([dots(), RedDotMgr.Ins.hasDot(MenuHero)]).toEqual([[true, true], true]);
  setGold(0);
  expect(dots()).toEqual([false, true]);
  become({ level: 35, skillStep: 20 });
  expect(dots()).toEqual([true, false]);
});

test('what is equipped rises with what is learnt, without a word about it', () => {
  const say = vi.spyOn(toast, 'show');
  const asked = vi.spyOn(SummonerProxy.Ins, 'setSlots');
  give(player, [[3, STONE, 100]]);
  become({ skillStep: 7, slotSkills: { 2: 1, 4: 3 } });
  expect(asked).not.toHaveBeenCalled();
  SummonerProxy.Ins.unlockSkillStep([{ source: SummonerSkillKey.Unlock }, 8]);
  expect(Object.fromEntries([2, 4].map(slot => [slot, me().slotSkillCodes.getByKey(slot)]))).toEqual({
    2: 5102,
    4: 5201,
  });
  expect([player.get(Summoner).info.slotSkills, asked.mock.calls.length]).toEqual([{ 2: 8, 4: 3 }, 1]);
  expect([me().slotOfSkill(5102), me().slotOfSkill(5101), say.mock.calls]).toEqual([2, 0, []]);
});

test('a new skin is news until the player has looked at it', () => {
  UserCacheMgr.Ins.login('she');
  const isNews = () => {
    RedDotMgr.Ins.refreshDot(AvatarSummonerSkin);
    return RedDotMgr.Ins.hasDot(AvatarSummonerSkin);
  };
  expect(isNews()).toBe(false);
  give(player, [[3, 30000031, 60]]);
  SkinProxy.Ins.activateSkin({ id: 1003 });
  expect([isNews(), me().skinSignature]).toEqual([true, '_1001_1003']);
  UserCacheMgr.Ins.setValue(SEEN_SKINS, me().skinSignature);
  expect(isNews()).toBe(false);
});

test('skills are asked for as soon as they open', () => {
  const ask = vi.spyOn(SummonerProxy.Ins, 'requestInfo');
  const reach = (stage: number) => {
    player.get(Adventure).goTo(stage);
    RiskProxy.Ins.info();
  };
  me().onLogout();
  reach(1);
  me().onLogin();
  reach(2);
  expect([ask.mock.calls.length, rule.hasUnlockedSkill()]).toEqual([0, false]);
  for (const stage of [3, 4]) reach(stage);
  expect(ask).toHaveBeenCalledTimes(1);
});
