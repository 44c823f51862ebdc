import { beforeEach, expect, test, vi } from 'vitest';
import { playInWorld } from '../../../world/game/server/testing';
import { SummonerSkins } from '../../../world/game/skins';
import { filled } from '../../../world/tables/filled';
import { RedDotKey } from '../../data/RedDotKey';
import { SummonerSkinTable } from '../../data/tables/SummonerSkinTable';
import { HeroModule } from '../../hero/HeroModule';
import { RewardParser } from '../../net/entity/RewardParser';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { SCost, SReward } from '../../net/records/SReward';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { SkinModule } from './SkinModule';
import { SkinProxy } from './SkinProxy';
import { SummonerModule } from './SummonerModule';
import { SummonerModuleEventType as EventType } from './SummonerModuleEventType';
import './SummonerSkinRewardHolder';

const RED = 1002;
const BLUE = 1003;
/** What `SkinModule` has announced. */
let news: unknown[];

beforeEach(() => {
  news = [];
  for (const type of [EventType.SkinListChanged, EventType.SkinChanged, EventType.SkinCollectionClaimed]) {
    SkinModule.Ins.on(type, (_, args: unknown[]) => news.push([EventType[type], ...args]), news);
  }
});

test('a skin is bought, worn and collected', () => {
  const { skinList } = playInWorld().get(SummonerSkins);
  const done = vi.fn();
  SkinProxy.Ins.activateSkin({ id: RED }, [done]);
  const red = skinList.find(({ code }) => code === RED);
  expect(news).toEqual([
    ['SkinListChanged', RED],
    ['SkinChanged', expect.objectContaining({ code: RED, uuid: red!.uuid })],
  ]);
  expect([done.mock.calls, SkinModule.Ins.hasSkin(RED)]).toEqual([[[]], true]);

  news = [];
  SummonerModule.Ins.on(EventType.InfoChanged, () => news.push(SummonerModule.Ins.info!.skin), news);
  SkinProxy.Ins.wearSkin({ uuid: red!.uuid });
  expect(news).toEqual([
    RED,
    ['SkinChanged', expect.objectContaining({ pos: 0 })],
    ['SkinChanged', expect.objectContaining({ code: RED, pos: 1 })],
  ]);

  news = [];
  SkinProxy.Ins.collectSkin({ id: RED }, [RED, done]);
  expect(news).toEqual([['SkinCollectionClaimed', RED, done]]);
  expect([HeroModule.Ins.starExp, SkinModule.Ins.isClaimed(RED), done.mock.calls.length]).toEqual([3, true, 2]);
});

test('the login brings all skins without a word, and the logout forgets them', () => {
  const { skinList, owned, claimed } = playInWorld().get(SummonerSkins);
  skinList.push({ uuid: 'r', code: RED, pos: 0 });
  owned.push({ code: RED, num: 1, dt: 1 });
  claimed.push(RED);
  const skins = SkinModule.Ins;
  const known = () => [skins.getSkin('r')?.code, skins.hasSkin(RED), skins.isClaimed(RED)];
  skins.onLogin();
  expect([known(), news]).toEqual([[RED, true, true], []]);
  claimed.pop();
  SkinProxy.Ins.requestSkinList();
  expect(known()).toEqual([RED, true, false]);
  skins.onLogout();
  expect(known()).toEqual([undefined, false, false]);
});

test('skins come and go with rewards and costs, but only those that can be worn', () => {
  const reward = ProtoCodec.create(SReward, { skins: [{ uuid: 'b', code: BLUE }, { code: RED }, { uuid: 'r' }] });
  const things = RewardParser.Ins.parseReward(reward)!;
  expect(things.parsers.toArray().map(({ entity }) => entity)).toEqual([{ kind: 12, code: BLUE, num: 1 }]);
  things.apply(false);
  const cost = ProtoCodec.create(SCost, {
    skins: [
      { uuid: 'b', num: 1 },
      { uuid: 'unknown', num: 1 },
    ],
  });
  const costs = RewardParser.Ins.parseCost(cost)!;
  expect(costs.parsers.toArray().map(({ entity }) => entity)).toEqual([{ kind: 12, code: BLUE, num: 1 }, undefined]);
  expect(SkinModule.Ins.getSkin('b')?.code).toBe(BLUE);
  costs.applyCost();
  expect(SkinModule.Ins.getSkin('b')).toBeUndefined();
});

test('the player is reminded of skins that they were not rewarded for', () => {
  filled(SummonerSkinTable);
  playInWorld();
  const dot = () => RedDotMgr.Ins.hasDot(RedDotKey.SkinCollection);
  SkinModule.Ins.onLogin();
  const [first] = SkinModule.Ins.getShownSkins();
  expect([first!.code, dot()]).toEqual([1001, true]);
  SkinProxy.Ins.collectSkin({ id: 1001 });
  expect(dot()).toBe(false);
});
