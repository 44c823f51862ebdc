import { ActHandler } from '../activity/ActHandler';
import { ActDecorator } from '../activity/ActRegistry';
import { EATYE } from '../data/EATYE';
import { activityDotKey, RedDotKey } from '../data/RedDotKey';
import { RedDotMgr } from '../ui/common/reddot/RedDotMgr';

/** Leads to the river, from wherever activities are listed. */
@ActDecorator(EATYE.Act349)
export class FishingAct extends ActHandler {
  override viewName = 'FishingView';

  override onBindRedDot(id: number): void {
    RedDotMgr.Ins.addDotChildren(activityDotKey(id), RedDotKey.Fishing);
  }
}
