import { beforeEach, expect, test, vi } from 'vitest';
import { Bag } from '../../../world/game/bag/bag';
import { Deed, onDeed } from '../../../world/game/deeds';
import { PlayerRole } from '../../../world/game/player/role';
import type { Client } from '../../../world/game/server/Client';
import type { Player } from '../../../world/game/server/Player';
import { give } from '../../../world/game/things';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { JumpMgr } from '../../core/open/JumpMgr';
import { openCheck } from '../../core/open/openRules';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { clock } from '../../engine/headless/drivers';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { noteRequests } from '../../net/session/testing';
import { RoleModule } from '../../player/RoleModule';
import { enterGame, nextDay } from '../../testing';
import { MagicModule } from '../../treasure/magic/MagicModule';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { UIMgr } from '../../ui/view/UIMgr';
import { BagModule } from '../BagModule';
import { ShopEntry } from './ShopEntry';
import { ShopExchangePopup } from './ShopExchangePopup';
import { ShopItemTable } from './ShopItemTable';
import { ShopModule } from './ShopModule';
import { ShopInfo, ShopMsg } from './ShopMsg';
import { ShopType } from './ShopType';
import { ShopView } from './ShopView';

let player: Player;
let shops: ShopModule;
/** What tasks may ask for. */
let deeds: [Deed, number][] = [];
onDeed((_, deed, num) => void deeds.push([deed, num]));

beforeEach(() => {
  player = enterGame();
  shops = ShopModule.Ins;
  deeds = [];
});

const { BlackMarket, Mystery, Destiny, HeroChallenge } = ShopType;
const PILL = 30000002;
const PILL_GOODS = 35001;
const hasDot = () => RedDotMgr.Ins.hasDot(RedDotKey.BlackMarket);

/** Rows of goods with what matters of them. */
function fillGoods(rows: Record<number, { cost?: string; unlock?: [number, number]; limit?: [number, number] }>): void {
  const lines = Object.entries(rows).map(([id, { cost = '[[1,1,10]]', unlock = [0, 0], limit = [1, 5] }]) =>
    [id, BlackMarket, '', `货${id}`, '[[3,30000002,1]]', cost, '', ...unlock, ...limit].join('\t'),
  );
  ShopItemTable.parse(['', '', '', '', ...lines].join('\r\n'));
}

test('what is bought is paid for, given and counted', () => {
  const role = player.get(PlayerRole);
  const [diamonds] = role.currencies;
  const pills = BagModule.Ins.itemCount(PILL);
  shops.requestShop(Mystery);
  shops.buy(Mystery, PILL_GOODS, 7, 1);
  clock.advance(1);
  UIMgr.Ins.close('RewardPopup');
  clock.advance(1);
  expect([role.currencies[0], player.get(Bag).count(PILL)]).toEqual([diamonds! - 14, pills + 7]);
  expect([BagModule.Ins.itemCount(PILL), shops.getBoughtNum(PILL_GOODS, 1)]).toEqual([pills + 7, 7]);
  expect(deeds).toEqual([
    [Deed.IngotsSpent, 14],
    [Deed.GoodsBought, 7],
  ]);
});

test('new players can buy a divine weapon and the scroll of a celestial book', () => {
  const [SPEAR, SCROLL] = [110000102, 30000501];
  const scrolls = BagModule.Ins.itemCount(SCROLL);
  give(player, [[1, 3, 60]]);
  shops.buy(Mystery, 35021, 1, 21);
  shops.buy(ShopType.TimeSpace, 10008, 1, 8);
  UIMgr.Ins.close('RewardPopup');
  expect([MagicModule.Ins.getWeaponCount(SPEAR), BagModule.Ins.itemCount(SCROLL)]).toEqual([1, scrolls + 1]);
});

/** From now on the world's answers are on their way until they are let through. */
function slowDown(): () => void {
  const held: Parameters<Client['send']>[0][] = [];
  const send = vi.spyOn(player.client!, 'send').mockImplementation(message => void held.push(message));
  return () => {
    send.mockRestore();
    for (const message of held.splice(0)) player.client!.send(message);
  };
}

test('a second tap before the answer buys nothing more', () => {
  shops.requestShop(Mystery);
  const arrive = slowDown();
  for (let tap = 0; tap < 2; tap++) shops.buy(Mystery, PILL_GOODS, 1, 1);
  for (let tap = 0; tap < 2; tap++) shops.buyList(BlackMarket, [{ id: 4001, num: 1, grid: 1 }]);
  arrive();
  shops.requestShop(BlackMarket);
  expect(shops.getBoughtNum(4001, 1)).toBe(1);
  shops.requestShop(Mystery);
  expect(shops.getBoughtNum(PILL_GOODS, 1)).toBe(1);
});

test('what was paid for arrives, however late, and then the shop is asked for anew', () => {
  const pills = BagModule.Ins.itemCount(PILL);
  const diamonds = RoleCounterStore.Ins.getCounter(CurrencyType.Diamond);
  shops.requestShop(Mystery);
  const arrive = slowDown();
  shops.buy(Mystery, PILL_GOODS, 3, 1);
  clock.advance(8);
  arrive();
  clock.advance(1);
  UIMgr.Ins.close('RewardPopup');
  clock.advance(1);
  expect(BagModule.Ins.itemCount(PILL)).toBe(pills + 3);
  expect(RoleCounterStore.Ins.getCounter(CurrencyType.Diamond)).toBe(diamonds - 6);
  expect(shops.getBoughtNum(PILL_GOODS, 1)).toBe(3);
});

test.each<[name: string, unlock: [number, number], limit: [number, number], expected: number]>([
  ['a limit', [0, 0], [1, 5], 5],
  ['no limit', [0, 0], [0, 0], 999_999_999],
  ['a level that the player has', [1, 30], [1, 5], 5],
  ['a level that they lack', [1, 31], [1, 5], 0],
  ['a VIP level that they have', [2, 4], [1, 5], 5],
  ['a VIP level that they lack', [2, 5], [0, 0], 0],
  ['a condition that the game does not know', [3, 0], [1, 5], 0],
])('with %s', (_, unlock, limit, expected) => {
  vi.spyOn(RoleModule.Ins, 'getLevel').mockReturnValue(30);
  vi.spyOn(RoleModule.Ins, 'getVipLevel').mockReturnValue(4);
  fillGoods({ 1: { unlock, limit } });
  expect([shops.getLimit(1), shops.getLimit(404)]).toEqual([expected, 0]);
});

test.each<[name: string, id: number, wanted: number | undefined, grid: number, num: number, total: number]>([
  ['the money pays for fewer than the limit leaves', 1, undefined, 0, 4, 400],
  ['the player wants fewer', 1, 2, 0, 2, 200],
  ['some were bought in another slot only', 2, undefined, 0, 5, 50],
  ['some were bought in this slot', 2, undefined, 3, 2, 20],
  ['more were bought than the limit is now', 3, undefined, 1, 0, 0],
  ['it is free', 4, undefined, 0, 5, 0],
  ['nobody knows the goods', 404, undefined, 0, 0, 0],
])('how many can be bought: %s', (_, id, wanted, grid, num, total) => {
  fillGoods({ 1: { cost: '[[1,1,100]]' }, 2: {}, 3: { limit: [1, 1] }, 4: { cost: '' } });
  RoleCounterStore.Ins.setCounter(CurrencyType.Diamond, 450);
  const goodsList = [
    { id: 2, num: 3, grid: 3 },
    { id: 3, num: 2, grid: 1 },
  ];
  shops.setShopInfo(BlackMarket, ProtoCodec.create(ShopInfo, { goodsList }));
  expect(shops.getBuyable(id, wanted, grid)).toMatchObject({ num, total });
});

test('the black market has something new each day, until the player has looked', () => {
  UserCacheMgr.Ins.login(player.get(PlayerRole).info.roleId);
  expect(hasDot()).toBe(true);
  shops.markSeen(BlackMarket);
  shops.requestShop(Destiny);
  expect(hasDot()).toBe(false);
  shops.onLogout();
  shops.onLogin();
  expect(hasDot()).toBe(false);
  nextDay();
  expect(hasDot()).toBe(true);
  shops.onLogout();
  RedDotMgr.Ins.refreshDot(RedDotKey.BlackMarket);
  expect([shops.curShop, shops.goodsRecords, hasDot()]).toEqual([undefined, [], false]);
});

test('each day begins with new limits and a free refresh, in every shop', () => {
  for (const type of [Mystery, Destiny]) shops.refreshShop(type);
  shops.refreshShop(BlackMarket);
  shops.refreshShop(BlackMarket);
  shops.buy(BlackMarket, 4001, 3, 1);
  shops.buy(BlackMarket, 4001, 1, 1);
  expect([shops.getBoughtNum(4001, 1), shops.curShop]).toMatchObject([3, { freeRefresh: 0, refreshCount: 1 }]);
  nextDay();
  expect([shops.getBoughtNum(4001, 1), shops.curShop]).toMatchObject([0, { freeRefresh: 1, refreshCount: 0 }]);
  expect([Mystery, Destiny].map(type => shops.getShop(type)!.freeRefresh)).toEqual([1, 1]);
});

test('of the shops that the server fills anew, one is asked for at once', () => {
  const asked = noteRequests(ShopMsg);
  for (const kind of [BlackMarket, HeroChallenge]) player.push(ShopMsg, 'shopReset', { kind });
  vi.spyOn(FunctionOpenMgr.Ins, 'checkOpen').mockReturnValue({ ...openCheck(), allow: false });
  player.push(ShopMsg, 'shopReset', { kind: HeroChallenge });
  expect(asked.map(([, request]) => request)).toEqual([{ kind: HeroChallenge }]);
});

test('shops open by their type and by the functions that lead to them', () => {
  const open = vi.spyOn(UIMgr.Ins, 'open').mockReturnValue(undefined);
  for (const shopType of [Destiny, ShopType.Fishing, ShopType.Arena, 0]) ShopEntry.Ins.open({ shopType });
  for (const id of [FeatureId.BlackMarket, FeatureId.TimeSpaceShop, FeatureId.Feature3023]) JumpMgr.Ins.jumpTo(id);
  expect(open.mock.calls.map(([view, , args]) => [view, args])).toEqual([
    [ShopView, { shopType: Destiny }],
    [ShopExchangePopup, { shopType: ShopType.Fishing }],
    [ShopView, { shopType: BlackMarket }],
    [ShopView, { shopType: ShopType.TimeSpace }],
    [ShopView, { shopType: Mystery }],
  ]);
});
