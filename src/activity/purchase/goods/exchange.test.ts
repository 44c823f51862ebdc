import { beforeEach, expect, test } from 'vitest';
import { Bag } from '../../../../world/game/bag/bag';
import { PlayerRole } from '../../../../world/game/player/role';
import type { Player } from '../../../../world/game/server/Player';
import { give } from '../../../../world/game/things';
import { hearToasts } from '../../../core/open/testing';
import { EATYE } from '../../../data/EATYE';
import { activityDotKey, RedDotKey } from '../../../data/RedDotKey';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { RewardParser } from '../../../net/entity/RewardParser';
import { ProtoCodec } from '../../../net/message/ProtoCodec';
import { SReward } from '../../../net/records/SReward';
import { enterGame, ingotsOf } from '../../../testing';
import { CommonTipsDialog } from '../../../ui/common/dialog/CommonTipsDialog';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { RewardPopup } from '../../../ui/common/reward/RewardPopup';
import { UIMgr } from '../../../ui/view/UIMgr';
import { openActPage } from '../../hall/testing';
import { ActExchangePopup } from '../../popups/ActExchangePopup';
import { hasDot, putRewardAway } from '../../testing';
import type { ActFreeGiftExchangeView } from './ActFreeGiftExchangeView';
import type { ActTabExchangeView } from './ActTabExchangeView';

const CAKES = 30000026;
let player: Player;
let told: string[];
beforeEach(() => {
  told = hearToasts();
  player = enterGame();
  player.get(PlayerRole).info.level = 20;
});

const owns = (code: number) => player.get(Bag).count(code);
const receive = (code: number, num: number) =>
  RewardParser.Ins.apply(ProtoCodec.create(SReward, give(player, [[3, code, num]])), undefined, false);

function openPage<V extends ActFreeGiftExchangeView | ActTabExchangeView>(id: EATYE) {
  const page = openActPage<V>(id);
  const tapRow = (id: number) => {
    tap(page.list.getCellComponent(page.list.items.findIndex(row => row.id === id))!.btn.node);
    clock.advance(1);
  };
  return { page, tapRow };
}

test('a gift is claimed once, and a price in ingots is asked about before it is paid', () => {
  const { page, tapRow } = openPage<ActFreeGiftExchangeView>(EATYE.Act88);
  const rows = () => page.list.items.map(({ id, status, key, max }) => `${id}: ${status} ${key}/${max}`);
  expect([rows(), hasDot(88)]).toEqual([['1: 1 0/1', '2: 3 0/3', '3: 3 0/5', '4: 3 0/200'], true]);
  tapRow(1);
  putRewardAway();
  expect([rows().at(-1), hasDot(88)]).toEqual(['1: 9 1/1', false]);
  const [before, scrolls] = [ingotsOf(player), owns(30000001)];
  tapRow(2);
  expect(ingotsOf(player)).toBe(before);
  tap(UIMgr.Ins.getView(CommonTipsDialog)!.g('confirmBtn'));
  clock.advance(1);
  expect([ingotsOf(player) - before, owns(30000001) - scrolls, rows()[0]]).toEqual([-200, 2, '2: 3 1/3']);
  putRewardAway();
  tapRow(4); // of these the player may want many
  expect(UIMgr.Ins.isOpen(ActExchangePopup)).toBe(true);
  UIMgr.Ins.close(ActExchangePopup);
  clock.advance(1);
  tapRow(1);
  expect(told).toEqual(['已购买']);
});

test('the market and its messenger light a tab each, as long as the player has enough for something', () => {
  const { ActPairTab1, ActPairTab2 } = RedDotKey;
  const dots = () => [ActPairTab1, ActPairTab2, activityDotKey(122)].map(key => RedDotMgr.Ins.hasDot(key));
  receive(CAKES, 23 - owns(CAKES));
  clock.advance(1);
  const { tapRow } = openPage<ActFreeGiftExchangeView>(EATYE.Act122);
  expect(dots()).toEqual([true, true, true]);
  tapRow(1); // costs 25
  expect([UIMgr.Ins.isOpen(ActExchangePopup), told.length]).toEqual([false, 1]);
  tapRow(4);
  const popup = UIMgr.Ins.getView(ActExchangePopup)!;
  for (let i = 0; i < 3; i++) tap(popup.stepper.a1Btn!.node);
  tap(popup.btn_buy.node);
  clock.advance(1);
  expect([owns(CAKES), popup.isShown, UIMgr.Ins.isOpen(RewardPopup)]).toEqual([3, false, true]);
  expect(dots()).toEqual([false, true, true]); // the messenger takes ingots, too
});

test('two shops behind tabs: each has a dot of its own, and new data leaves the player where they are', () => {
  receive(30000118, 45); // for the second one
  const { page, tapRow } = openPage<ActTabExchangeView>(EATYE.Act38);
  const ids = () => page.list.items.map(({ id }) => id);
  expect([ids(), hasDot(38)]).toEqual([[1, 2, 3], true]);
  tap(page.tabBar.items[1]!.node);
  clock.advance(1);
  expect(ids()).toEqual([11, 12]);
  tapRow(11);
  tap(UIMgr.Ins.getView(ActExchangePopup)!.btn_buy.node);
  clock.advance(1);
  expect([owns(30000118), ids(), page.list.items[0]!.key]).toEqual([25, [11, 12], 1]);
});
