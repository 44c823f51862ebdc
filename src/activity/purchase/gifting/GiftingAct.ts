import { EATYE } from '../../../data/EATYE';
import { activityDotKey, RedDotKey } from '../../../data/RedDotKey';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import type { GiftingConfig } from './gifting';

/** The dot tells that the player has something to give. */
@ActDecorator(EATYE.Act344)
export class GiftingAct extends ActHandler {
  override viewName = 'ActGiftingView';
  override readonly dotFollows = 'items';

  override onBindRedDot(id: number): void {
    RedDotMgr.Ins.addDotChildren(activityDotKey(id), RedDotKey.ActShowCost);
    RedDotMgr.Ins.registerDotCheck(RedDotKey.ActShowCost, () => ActModule.Ins.isOpen(id) && hasGift(id));
  }
}

function hasGift(id: number): boolean {
  const [, , gifts] = ActModule.Ins.getInfo<GiftingConfig>(id)?.config?.[0] ?? [];
  return gifts?.some(([, , item]) => EntityFactory.Ins.checkCost(item)) ?? false;
}
