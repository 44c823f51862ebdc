import { beforeEach, expect, test, vi } from 'vitest';
import { Adventure } from '../../../../world/game/adventure/adventure';
import type { Player } from '../../../../world/game/server/Player';
import { GameMgr } from '../../../boot/session/GameMgr';
import { hearToasts } from '../../../core/open/testing';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import { DemonCaveModule } from '../../../dungeon/cave/DemonCaveModule';
import { clock } from '../../../engine/headless/drivers';
import { payInWorld } from '../../../player/recharge/testing';
import { enterGame, ingotsOf, nextDay } from '../../../testing';
import type { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { UIMgr } from '../../../ui/view/UIMgr';
import { ActModule } from '../../ActModule';
import { openActPage } from '../../hall/testing';
import { hasDot, tapAndTake } from '../../testing';
import { sampleAct } from '../../view/sampleAct';
import { ActDailyCardPopup } from './ActDailyCardPopup';
import type { ActDailyFreeGiftView } from './ActDailyFreeGiftView';
import type { ActMonthCardView } from './ActMonthCardView';
import type { ActPrivilegeCardView } from './ActPrivilegeCardView';
import type { ActWelfareCardView } from './ActWelfareCardView';
import { cardDaysLeft } from './cardDaysLeft';
import { isCardDue } from './cardOf';

const { Act9, Act92, Act1009, Act1092, Act1109, Act2009, Act366 } = EATYE;

let player: Player;
let told: string[];
beforeEach(() => {
  told = hearToasts();
  player = enterGame();
  GameMgr.Ins.setServerTime(TimeMgr.Ins.serverTime(), '+08');
  payInWorld();
});

/** Gives how many ingots it has brought. */
function press({ node }: ColorBtn): number {
  const before = ingotsOf(player);
  tapAndTake(node);
  return ingotsOf(player) - before;
}

function passDays(days: number): void {
  for (let day = 0; day < days; day++) nextDay();
  clock.advance(1);
}

test('cards are bought on one page, and pay out day by day until they are over', () => {
  const { cards, giftBtn } = openActPage<ActWelfareCardView>(Act92);
  const cell = (index: number) => cards.getCellComponent(index)!;
  const look = () => [0, 1, 2].map(i => cell(i).get_btn.string);
  expect([look(), hasDot(92)]).toEqual([['68元', '30元', '6元'], true]);
  press(giftBtn);
  expect([giftBtn.string, hasDot(92)]).toEqual(['已领取', false]);

  // whichever is bought, the page shows it at once
  expect([press(cell(2).get_btn), look()[2], hasDot(92), hasDot(9)]).toEqual([60, '领取', true, false]);
  expect([press(cell(2).get_btn), look()[2], hasDot(92)]).toEqual([30, '已领取', false]);
  expect([press(cell(2).get_btn), told]).toEqual([0, ['已领取']]);
  // the purchases have raised the VIP level, and with it what this card gives
  expect([press(cell(0).get_btn), press(cell(0).get_btn), look()]).toEqual([680, 140, ['已领取', '30元', '已领取']]);
  expect(player.get(Adventure).maxSeconds / 3600).toBe(12 + 4 + 1);
  passDays(6);
  expect([look(), cell(2).daysLabel.string]).toEqual([['领取', '30元', '领取'], '1天']);
  passDays(1);
  expect(look()).toEqual(['领取', '30元', '6元']);
});

test('the card against adverts spares them from its purchase on, and has a page beside the one for good', () => {
  const { offers } = openActPage<ActMonthCardView>(Act9);
  const month = () => offers.itemComponentAt(0)!;
  expect([month().btn.string, offers.itemComponentAt(1)!.btn.string]).toEqual(['30元购买', '68元购买']);
  expect([press(month().btn), month().btn.string, hasDot(9), ActModule.Ins.adFreeActive]).toEqual([
    300,
    '领取',
    true,
    true,
  ]);
  expect([press(month().btn), month().btn.node.active, month().lb_days.string, hasDot(9)]).toEqual([
    100,
    false,
    '30天',
    false,
  ]);
  press(offers.itemComponentAt(1)!.btn);
  press(offers.itemComponentAt(1)!.btn);
  expect([offers.itemComponentAt(1)!.btn.string, told]).toEqual(['已购买', ['已购买']]);
  passDays(30);
  const later = openActPage<ActMonthCardView>(Act9).offers.itemComponentAt(0)!;
  expect([later.btn.string, hasDot(9), ActModule.Ins.adFreeActive]).toEqual(['30元购买', false, false]);
});

test('the cards of the caves and of the river', () => {
  const page = openActPage<ActPrivilegeCardView>(Act2009);
  const look = () => [page.heading.string, page.btnNode.string];
  const attempts = DemonCaveModule.Ins.cTimes;
  expect([look(), press(page.btnNode), look()]).toEqual([['立即获得', '98元'], 980, ['每日可领', '领取']]);
  expect(DemonCaveModule.Ins.cTimes - attempts).toBe(2);
  expect([press(page.btnNode), look(), page.reday.string]).toEqual([50, ['每日可领', '已领取'], '30天']);
  UIMgr.Ins.close('ActGroupView');
  ActModule.Ins.openAct(Act1109);
  clock.advance(1);
  const { btnNode, reday, lines } = UIMgr.Ins.getView(ActDailyCardPopup)!;
  const names = lines.items.map(({ name }) => name);
  expect([reday.string, names]).toEqual(['持续30天', ['立即获得', '每日可领', '每日可领', '魂师经验']]);
  press(btnNode);
  expect([reday.string, btnNode.string, hasDot(1109)]).toEqual(['剩余30天', '每日可领', true]);
  press(btnNode);
  expect([btnNode.string, hasDot(1109)]).toEqual(['已领取', false]);
});

test.each([
  ['never bought', undefined, 0],
  ['two minutes later it is the next day', 1 / 30, 29],
  ['its last day', 29 * 24, 1],
  ['over', 29 * 24 + 1, 0],
])('days left of a card that was bought at 23:59: %s', (_, hours, left) => {
  const buyDt = Date.UTC(2027, 0, 5, 15, 59) / 1000;
  vi.spyOn(TimeMgr.Ins, 'serverTime').mockReturnValue(buyDt + (hours ?? 0) * 3600);
  expect(cardDaysLeft(hours && buyDt, 30)).toBe(left);
});

test.each([
  ['bought', Act1009, { buyDt: 1 }, true],
  ['claimed', Act1009, { buyDt: 1, giftDt: 1 }, false],
  ['not bought', Act92, {}, false],
  ['bought for good', Act92, { isBuy: true }, true],
  ['a gift', Act1092, {}, true],
  ['a gift that was claimed', Act1092, { isGift: true }, false],
])('a reward of a card waits: %s', (_, id, data, isDue) => {
  const buyDt = 'buyDt' in data ? { buyDt: TimeMgr.Ins.serverTime() } : {};
  sampleAct(id, [1030, 7, [], [], []], { ...data, ...buyDt });
  expect(isCardDue(id)).toBe(isDue);
});

test('one of the daily packs makes the others free for a week', () => {
  const page = openActPage<ActDailyFreeGiftView>(Act366);
  const look = () => page.list.items.map(({ id }, i) => `${id} ${page.list.getCellComponent(i)!.btn.string}`);
  const pressRow = (index: number) => press(page.list.getCellComponent(index)!.btn);
  expect([look(), hasDot(366)]).toEqual([['2 98元', '3 6元', '4 6元', '5 30元'], true]);
  expect([press(page.freeBtn), press(page.freeBtn), hasDot(366)]).toEqual([20, 0, false]);

  pressRow(1);
  expect(UIMgr.Ins.isShown('CommonTipsDialog')).toBe(true); // the better offer
  UIMgr.Ins.close('CommonTipsDialog');
  clock.advance(1);
  expect([pressRow(0), look()]).toEqual([980, ['3 领取', '4 领取', '5 领取']]);
  expect([pressRow(0), pressRow(0), page.daysLabel.string]).toEqual([60, 60, '剩余可领天数：7天']);
  expect([pressRow(0), look(), page.daysLabel.string]).toEqual([
    300,
    ['3 已领取', '4 已领取', '5 已领取'],
    '剩余可领天数：6天',
  ]);
  passDays(7);
  expect(look()[0]).toBe('2 98元');
});
