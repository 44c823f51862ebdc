import { expect, test, vi } from 'vitest';
import { Bag } from '../../../../world/game/bag/bag';
import { BagModule } from '../../../bag/BagModule';
import { toast } from '../../../core/open/toast';
import { EATYE } from '../../../data/EATYE';
import { activityDotKey, RedDotKey } from '../../../data/RedDotKey';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { enterGame } from '../../../testing';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { RewardPopup } from '../../../ui/common/reward/RewardPopup';
import { UIMgr } from '../../../ui/view/UIMgr';
import { ActModule } from '../../ActModule';
import { putRewardAway } from '../../testing';
import { ActFeedPopup } from './ActFeedPopup';
import { FoodItem } from './FoodItem';

const CAKE = 30000600;

test('a feast feeds ten at a time, offers as many again, and its points lead from goal to goal', () => {
  const bag = enterGame(player => player.get(Bag).add(CAKE, 15)).get(Bag);
  const told = vi.spyOn(toast, 'show');
  ActModule.Ins.openAct(EATYE.Act18);
  clock.advance(1);
  const popup = UIMgr.Ins.getView(ActFeedPopup)!;
  const dish = () => popup.foods.node.getComponentsInChildren(FoodItem)[0]!;
  const state = () => [dish().btn_eat.string, bag.count(CAKE), BagModule.Ins.itemCount(CAKE), popup.points.string];
  expect(state()).toEqual(['吃10个', 15, 15, '0/30']);
  tap(popup.btnNode.node);
  expect(told).toHaveBeenLastCalledWith('暂无奖励可领取');
  tap(dish().btn_eat.node);
  tap(dish().btn_eat.node);
  clock.advance(3);
  const { againCfg, rewards } = UIMgr.Ins.getView(RewardPopup)!.args;
  expect([state(), againCfg!.getTip2!(), rewards.entites.length]).toEqual([['吃5个', 5, 5, '20/30'], '再开5次', 5]);
  againCfg!.drawAgain!(10);
  clock.advance(3);
  expect([state(), UIMgr.Ins.getView(RewardPopup)!.args.againCfg!.getTip2!()]).toEqual([['吃1个', 0, 0, '30/30'], '']);
  putRewardAway();

  tap(dish().btn_eat.node);
  expect(told).toHaveBeenLastCalledWith('数量不足');
  const hasDot = () => RedDotMgr.Ins.hasDot(activityDotKey(EATYE.Act18));
  expect([hasDot(), RedDotMgr.Ins.hasDot(RedDotKey.MidAutumnFest)]).toEqual([true, true]);
  tap(popup.btnNode.node);
  clock.advance(3);
  expect([popup.points.string, hasDot()]).toEqual(['30/80', false]);
});
