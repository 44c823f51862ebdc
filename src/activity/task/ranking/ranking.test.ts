import { expect, test } from 'vitest';
import { Bag } from '../../../../world/game/bag/bag';
import { Deed, did } from '../../../../world/game/deeds';
import { line } from '../../../../world/game/server/testing';
import { UserCacheMgr } from '../../../core/storage/UserCacheMgr';
import { EATYE } from '../../../data/EATYE';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import type { Node } from '../../../engine/Node';
import { RewardParser } from '../../../net/entity/RewardParser';
import { ProtoCodec } from '../../../net/message/ProtoCodec';
import { SReward } from '../../../net/records/SReward';
import { enterGame } from '../../../testing';
import { RewardPopup } from '../../../ui/common/reward/RewardPopup';
import { UIMgr } from '../../../ui/view/UIMgr';
import { openActPage } from '../../hall/testing';
import { ActExchangePopup } from '../../popups/ActExchangePopup';
import { hasDot } from '../../testing';
import type { ActGiftRankItem } from './ActGiftRankItem';
import type { ActGiftRankView } from './ActGiftRankView';
import type { ActRankRaceView } from './ActRankRaceView';

const LOTUS = 30000351;

function press(node: Node): void {
  tap(node);
  clock.advance(1);
}

test('gifts take a hero up the ranking, and what the player has left lights the dot', () => {
  const player = enterGame();
  const gained = [{ kind: 3, code: LOTUS, num: 60 }];
  player.get(Bag).add(LOTUS, 60);
  expect(hasDot(351)).toBe(false);
  RewardParser.Ins.apply(ProtoCodec.create(SReward, { items: gained }), undefined, false);
  clock.advance(1);
  expect(hasDot(351)).toBe(true);

  const page = openActPage<ActGiftRankView>(EATYE.Act351);
  const look = ({ nameLb, num_lb }: ActGiftRankItem) => `${nameLb.string} ${num_lb.string}`;
  const others = () => page.list.items.map(({ rankNo, num }) => [rankNo, num]);
  expect(page.podium.map(look)).toEqual(['九霞 数量:166', '紫霄 数量:98', '凌霄 数量:52']);
  expect(others().slice(0, 3)).toEqual([
    [4, 7],
    [5, 0],
    [6, 0],
  ]);
  press(page.podium[2]!.button.node);
  const popup = UIMgr.Ins.getView(ActExchangePopup)!;
  for (let i = 0; i < 4; i++) tap(popup.stepper.a10Btn!.node);
  for (let i = 0; i < 6; i++) tap(popup.stepper.a1Btn!.node);
  press(popup.btn_buy.node);
  expect([popup.isShown, UIMgr.Ins.isOpen(RewardPopup), player.get(Bag).count(LOTUS)]).toEqual([false, true, 13]);
  expect(page.podium.map(look)).toEqual(['九霞 数量:166', '凌霄 数量:99', '紫霄 数量:98']);
});

test('each race has its own ranking, also when the player turns to the other one before the answer', () => {
  const player = enterGame();
  UserCacheMgr.Ins.login(1);
  expect(hasDot(404)).toBe(true);
  did(player, Deed.HeroSummoned, 5000);
  did(player, Deed.TalismanPointsGained, 7000);
  const page = openActPage<ActRankRaceView>(EATYE.Act404);
  const shown = () => {
    const { entry, keyString } = page.selfRow.data;
    return [entry.rank, Number(entry.key), keyString, page.list.items.length > 0];
  };
  expect([shown(), hasDot(404)]).toEqual([[1, 5000, '次数', true], false]);
  line.delay = 0.6;
  clock.advance(3);
  press(page.tabs.items[1]!.node);
  expect(shown()).toEqual([1, 7000, '积分', true]);
  did(player, Deed.HeroSummoned, 100);
  clock.advance(3);
  tap(page.tabs.items[0]!.node);
  tap(page.tabs.items[1]!.node);
  clock.advance(2);
  expect(shown()).toEqual([1, 7000, '积分', true]);
  press(page.tabs.items[0]!.node);
  expect(shown()).toEqual([1, 5100, '次数', true]);
});
