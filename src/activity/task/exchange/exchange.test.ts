import { beforeEach, expect, test } from 'vitest';
import { Bag } from '../../../../world/game/bag/bag';
import { give } from '../../../../world/game/things';
import { ItemExchangePopup } from '../../../bag/convert/ItemExchangePopup';
import { hearToasts } from '../../../core/open/testing';
import { activityDotKey } from '../../../data/RedDotKey';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { RewardParser } from '../../../net/entity/RewardParser';
import { ProtoCodec } from '../../../net/message/ProtoCodec';
import { SReward } from '../../../net/records/SReward';
import { enterGame, nextDay } from '../../../testing';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { RewardPopup } from '../../../ui/common/reward/RewardPopup';
import { UIMgr } from '../../../ui/view/UIMgr';
import { openActPage } from '../../hall/testing';
import { putRewardAway } from '../../testing';
import type { ActPeriodExchangeView } from './ActPeriodExchangeView';
import { PERIOD_EXCHANGE, periodAt } from './periodExchange';

const [SUMMON, LOTUS] = [30000001, 30000351];
let told: string[];
beforeEach(() => {
  told = hearToasts();
});

test.each([
  ['before the start', -1, 0],
  ['in its first second', 0, 0],
  ['then', 1, 1],
  ['to the end of the period', 5 * 86_400, 1],
  ['and behind it', 5 * 86_400 + 1, 2],
])('which period runs: %s', (_, seconds, expected) => {
  expect(periodAt([5, []], 1000, 1000 + seconds)).toBe(expected);
});

test('the player has as much as they can pay for, until the next period brings other things', () => {
  const player = enterGame();
  const owned = (code: number) => player.get(Bag).count(code);
  const page = openActPage<ActPeriodExchangeView>(PERIOD_EXCHANGE);
  const gift = give(player, [[3, LOTUS, 13]]);
  RewardParser.Ins.apply(ProtoCodec.create(SReward, gift), undefined, false);
  clock.advance(1);
  const rows = () => page.list.items.map(({ id, key, max, btnText }) => `${id} ${key}/${max} ${btnText}`);
  const tapRow = (id: number) => {
    tap(page.list.getCellComponent(page.list.items.findIndex(row => row.id === id))!.btn.node);
    clock.advance(1);
  };
  expect(rows()).toEqual(['1 0/5 兑换', '2 0/3 兑换', '3 0/2 兑换', '4 0/10 兑换']);

  const summons = owned(SUMMON);
  tapRow(1);
  const popup = UIMgr.Ins.getView(ItemExchangePopup)!;
  expect(popup.stepper.max).toBe(2); // of 13 lotuses
  tap(popup.stepper.a1Btn!.node);
  tap(popup.g('btn_ope'));
  clock.advance(1);
  expect([owned(SUMMON) - summons, owned(LOTUS), UIMgr.Ins.isOpen(RewardPopup)]).toEqual([2, 3, true]);
  putRewardAway();
  expect(rows()).toEqual(['4 0/10 兑换', '1 2/5 兑换', '2 0/3 兑换', '3 0/2 兑换']);
  tapRow(1);
  expect(told).toEqual(['道具不足']);
  expect(RedDotMgr.Ins.hasDot(activityDotKey(PERIOD_EXCHANGE))).toBe(true);

  for (let day = 0; day < 5; day++) nextDay();
  clock.advance(3);
  expect(rows().map(row => row.slice(0, 6))).toEqual(['13 0/1', '11 0/5', '12 0/5']);
});
