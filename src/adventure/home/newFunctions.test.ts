import { expect, test } from 'vitest';
import { Adventure } from '../../../world/game/adventure/adventure';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { FunctionNoticeTable } from '../../data/tables/FunctionNoticeTable';
import { clock } from '../../engine/headless/drivers';
import { enterGame } from '../../testing';
import { RewardFlyPopup } from '../../ui/common/unlock/RewardFlyPopup';
import { targetOf } from '../../ui/common/unlock/targetOf';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { UIMgr } from '../../ui/view/UIMgr';
import { RiskProxy } from '../RiskProxy';

test('a stage that opens functions announces them, and each picture knows its place', () => {
  const player = enterGame(you => you.get(Adventure).goTo(9), { hasOffers: true });
  MainStateMgr.Ins.openMainMenu();
  clock.advance(1);
  UIMgr.Ins.open('BagView', ViewLayerType.Window);
  player.get(Adventure).goTo(11);
  RiskProxy.Ins.info();
  clock.advance(1);
  expect(UIMgr.Ins.isOpen(RewardFlyPopup)).toBe(false); // not before the bag
  UIMgr.Ins.close('BagView');
  RiskProxy.Ins.info(); // the next wave
  clock.advance(1);
  const popup = UIMgr.Ins.getView(RewardFlyPopup)!;
  expect(popup['lb_desc'].string).toBe('天命之战、除魔竞魁');
  const lost = FunctionNoticeTable.store
    .getValues()
    .toArray()
    .filter(row => row.views!.some(view => !targetOf(row, view)));
  expect(lost.map(({ name }) => name)).toEqual([]);
  clock.advance(8);
  expect([popup.isOpen, MainStateMgr.Ins.getPending('HangupView')]).toEqual([false, []]);
});
