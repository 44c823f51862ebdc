import { beforeEach, expect, test, vi } from 'vitest';
import { SummonerSkins } from '../../../world/game/player/skins';
import { playInWorld } from '../../../world/game/server/testing';
import { give } from '../../../world/game/things';
import { filled } from '../../../world/tables/filled';
import { BagModule } from '../../bag/BagModule';
import { Logger } from '../../core/log/Logger';
import { fill } from '../../core/tables/testing';
import { EntityType } from '../../data/EntityType';
import { IconStyle } from '../../data/IconStyle';
import { RedDotKey } from '../../data/RedDotKey';
import { SummonerSkinTable } from '../../data/tables/SummonerSkinTable';
import { HeroModelTable } from '../../hero/HeroModelTable';
import { HeroModule } from '../../hero/HeroModule';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { RewardParser } from '../../net/entity/RewardParser';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { SCost, SReward } from '../../net/records/SReward';
import { SummonerInfo } from '../../net/records/Summoner';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { SkinModule } from './SkinModule';
import { SkinProxy } from './SkinProxy';
import { SummonerModule } from './SummonerModule';
import { SummonerModuleEventType as EventType } from './SummonerModuleEventType';
import './SummonerSkinEntity';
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
  const player = playInWorld();
  const { skinList } = player.get(SummonerSkins);
  give(player, [[EntityType.Item, 30000031, 60]]);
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
  skins.onReset(false); // the connection was lost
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

test('a dot tells of a skin that the player can pay, and only of those that are shown and have a price', () => {
  const consume = '[[3,501,2]]';
  fill(SummonerSkinTable, [1, '', '', 0, 2, 1, 1], [2, '', consume, 1, 3, 1, 0], [3, '', '', 1, 4, 1, 0]);
  playInWorld();
  const skins = SkinModule.Ins;
  const dot = () => RedDotMgr.Ins.hasDot(RedDotKey.SummonerSkinBuy);
  skins.onLogin();
  BagModule.Ins.addItem({ code: 501, num: 1 });
  const dots = [dot()];
  BagModule.Ins.addItem({ code: 501, num: 1 });
  dots.push(dot());
  BagModule.Ins.removeItem({ code: 501, num: 1 });
  dots.push(dot());
  expect(dots).toEqual([false, true, false]);
  skins.signOut();
  const refreshed = vi.spyOn(RedDotMgr.Ins, 'refreshDot');
  BagModule.Ins.addItem({ code: 501, num: 5 });
  expect(refreshed).not.toHaveBeenCalledWith(RedDotKey.SummonerSkinBuy);
});

test.each([
  [0, 1001],
  [1001, 1001],
  [RED, RED],
])('whose record says skin %i wears %i', (skin, worn) => {
  filled(SummonerSkinTable);
  SummonerModule.Ins.setInfo(ProtoCodec.create(SummonerInfo, { skin }));
  expect([1001, RED, BLUE].filter(code => SkinModule.Ins.isWorn(code))).toEqual([worn]);
});

test('as a thing it looks like its owner; one that is newer than the game has no look, and no reward fails for it', () => {
  for (const table of [SummonerSkinTable, HeroModelTable]) filled<object>(table);
  SkinModule.Ins.addSkinItem({ uuid: 'b', code: BLUE, pos: 0 });
  const looks = [{ code: BLUE, uuid: 'b' }, { code: RED, num: 3 }, { code: 99, num: 1 }, { code: 99 }].map(thing => {
    const { name, icon, num } = EntityFactory.Ins.create({ kind: EntityType.SummonerSkin, ...thing })!.displayConfig(
      IconStyle.Normal,
    );
    return [name, icon, num];
  });
  expect(looks).toEqual([
    ['紫电袍', 'shuzhi/hero/head_1155', 1],
    ['月华衣', 'shuzhi/hero/head_1309', 3],
    ['', '', 1],
    ['', '', 0],
  ]);
  expect(Logger.lines.flatMap(({ values }) => values).filter(text => `${text}`.includes('99'))).toHaveLength(1);
});
