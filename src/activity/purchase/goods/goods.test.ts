import { beforeEach, expect, test } from 'vitest';
import type { Player } from '../../../../world/game/server/Player';
import { ModuleRegistry } from '../../../core/base/ModuleRegistry';
import { hearToasts } from '../../../core/open/testing';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import { clock } from '../../../engine/headless/drivers';
import { payInWorld } from '../../../player/recharge/testing';
import { enterGame, ingotsOf, logIn, nextDay } from '../../../testing';
import { UIMgr } from '../../../ui/view/UIMgr';
import { ActModule } from '../../ActModule';
import { openActPage } from '../../hall/testing';
import { hasDot, tapAndTake } from '../../testing';
import type { ActRewardRow, ActRewardStateItem } from '../../view/ActRewardStateItem';
import type { ActGiftShopView } from './ActGiftShopView';
import type { ActLimitedGoodsView } from './ActLimitedGoodsView';
import type { ActPackListView } from './ActPackListView';
import type { ActRoundPackView } from './ActRoundPackView';
import { goodsRows } from './goodsRows';
import type { LimitedGoods } from './limitedGoods';
import type { RoundPackData } from './packs';
import type { ShowcaseView } from './ShowcaseView';

let player: Player;
let told: string[];
beforeEach(() => {
  told = hearToasts();
  player = enterGame();
});

interface RowList {
  items: readonly ActRewardRow[];
  getCellComponent(index: number): ActRewardStateItem | undefined;
}

/** Taps the button of the row with that title, and puts away what it has brought. */
function take(list: RowList, title: string): void {
  tapAndTake(list.getCellComponent(list.items.findIndex(row => row.title === title))!.btn.node);
}

const buttonsOf = (list: RowList) =>
  list.items.map((row, i) => `${row.title} ${row.key}/${row.max} ${list.getCellComponent(i)!.btn.string}`);

test('a free pack is claimed and another one bought, until both are used up for the day', () => {
  const { list } = openActPage<ActLimitedGoodsView>(EATYE.Act6);
  // the prices come after the window
  expect(buttonsOf(list)).toEqual([
    '每日免费礼包 限购：0/1 领取',
    '每日修炼礼包 限购：0/1 购买',
    '每日召唤礼包 限购：0/2 购买',
  ]);
  take(list, '每日修炼礼包');
  payInWorld();
  clock.advance(1);
  const before = ingotsOf(player);
  expect(hasDot(6)).toBe(true);
  take(list, '每日免费礼包');
  expect([ingotsOf(player) - before, hasDot(6)]).toEqual([20, false]);
  take(list, '每日修炼礼包');
  expect(ingotsOf(player) - before).toBe(80);
  const usedUp = ['每日召唤礼包 限购：0/2 30元', '每日免费礼包 限购：1/1 已领取', '每日修炼礼包 限购：1/1 已领取'];
  expect([buttonsOf(list), told]).toEqual([usedUp, []]);
  take(list, '每日修炼礼包');
  expect([ingotsOf(player) - before, told]).toEqual([80, ['已购买']]);
  nextDay();
  clock.advance(1);
  expect([hasDot(6), list.items[0]!.key]).toEqual([true, '限购：0']);
});

test.each<[string, Partial<{ goods: number; times: number; condition: [number, number] }>, string | undefined]>([
  ['a gift', {}, '1 领取'],
  ['for money', { goods: 1030 }, '3 30元'],
  ['what nobody sells is a gift', { goods: 77 }, '1 领取'],
  ['used up', { goods: 1030, times: 2 }, '9 已领取'],
  ['only for players who are far enough', { condition: [0, 30] }, undefined],
  ['they are', { condition: [0, 1] }, '1 领取'],
])('a row of a shop: %s', (_, { goods = 0, times = 0, condition }, expected) => {
  payInWorld();
  const row: LimitedGoods = [5, goods, [], 2, 0, '', condition];
  ActModule.Ins.setInfo(EATYE.Act6, { content: JSON.stringify([row]) });
  ActModule.Ins.setData(EATYE.Act6, times ? { giftL: [{ code: 5, times }] } : {});
  const [shown] = goodsRows(EATYE.Act6);
  expect(shown && `${shown.status} ${shown.btnText ?? '领取'}`).toBe(expected);
});

test('packs of the week, of a round and of the gift shop are bought as often as they may', () => {
  payInWorld();
  const tips = (list: RowList) => list.items.map(({ id, tip, key, max }) => `${id} ${tip ?? `${key}/${max}`}`);
  const buyFirst = (list: RowList) => {
    tapAndTake(list.getCellComponent(0)!.btn.node);
  };
  const leave = () => {
    UIMgr.Ins.close('ActGroupView');
    clock.advance(1);
  };
  const week = openActPage<ActPackListView>(EATYE.Act85).list;
  expect(tips(week)).toEqual(['1006 0/1', '1030 0/2', '1068 0/2']);
  buyFirst(week);
  expect(tips(week)).toEqual(['1030 0/2', '1068 0/2', '1006 1/1']);
  leave();
  const round = openActPage<ActRoundPackView>(EATYE.Act70).list;
  buyFirst(round);
  expect(tips(round)).toEqual(['1006 1/2', '1030 0/2', '1098 0/2']);
  leave();
  const shop = openActPage<ActGiftShopView>(EATYE.Act369).list;
  const before = ingotsOf(player);
  expect(hasDot(369)).toBe(true);
  buyFirst(shop);
  buyFirst(shop);
  expect([tips(shop), hasDot(369), ingotsOf(player) - before]).toEqual([
    ['2 1/3', '3 0/5', '4 0/2', '1 1/1'],
    false,
    -100,
  ]);
  expect(told).toEqual([]);
});

test('when the activities begin anew, their first packs can be bought again', () => {
  payInWorld();
  const { list } = openActPage<ActRoundPackView>(EATYE.Act70);
  tapAndTake(list.getCellComponent(0)!.btn.node);
  const received = () => ActModule.Ins.getData<RoundPackData>(EATYE.Act70)?.received?.length;
  const bought = received();
  clock.set(1000 * (ActModule.Ins.getEndTime(EATYE.Act70) + 1));
  ModuleRegistry.Ins.signOutAll();
  logIn();
  expect([bought, received()]).toEqual([1, 0]);
});

test('weeks end on Sunday, months with their last day, and rounds follow each other', () => {
  const { startDt } = ActModule.Ins.getInfo(EATYE.Act70)!;
  const { list } = openActPage<ActRoundPackView>(EATYE.Act70);
  const codeAfter = (days: number) => {
    clock.set((startDt + days * 86_400) * 1000);
    ActModule.Ins.setData(EATYE.Act70, {});
    return [...list.items[0]!.rewards!].map(thing => (thing as readonly number[])[1])[1];
  };
  expect([1, 3, 4].map(codeAfter)).toEqual([30000001, 30000001, 30000007]);
  const end = (id: EATYE) => TimeMgr.Ins.formatZoned(ActModule.Ins.getEndTime(id), 'MM-dd hh:mm:ss');
  clock.set(Date.parse('2027-02-28T23:30:00Z')); // a Sunday
  expect([end(85), end(86)]).toEqual(['02-28 23:59:59', '03-01 00:00:00']);
  clock.set(Date.parse('2027-12-06T00:10:00Z'));
  expect([end(85), end(86)]).toEqual(['12-12 23:59:59', '01-01 00:00:00']);
});

test('heroes and skins are bought once, and not at all by who has them', () => {
  payInWorld();
  const cards = (list: ShowcaseView['list']) =>
    list.items.map(({ title }, i) => `${title} ${list.getCellComponent(i)!.btn.string}`);
  let heroes = openActPage<ShowcaseView>(EATYE.Act38006).list;
  expect(cards(heroes)).toEqual(['九霞 328元', '墨刃 128元']);
  take(heroes, '九霞');
  UIMgr.Ins.closeWindows(); // the hero presents itself
  ActModule.Ins.setData(EATYE.Act38006, {}); // and is enough to tell
  clock.advance(1);
  heroes = openActPage<ShowcaseView>(EATYE.Act38006).list;
  take(heroes, '九霞');
  expect([cards(heroes)[0], told]).toEqual(['九霞 已购买', ['已购买']]);
  UIMgr.Ins.close('ActGroupView');
  clock.advance(1);
  const { list } = openActPage<ShowcaseView>(EATYE.Act46006);
  take(list, '凌霄·归剑');
  expect(cards(list)).toEqual(['九霞·月白 98元', '凌霄·焚天 648元', '凌霄·归剑 已购买']);
  ActModule.Ins.setData(EATYE.Act46006, {});
  clock.advance(1);
  take(list, '凌霄·归剑');
  expect(told).toEqual(['已购买', '已获得']);
});
