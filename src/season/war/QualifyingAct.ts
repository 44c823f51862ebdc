import { ActHandler } from '../../activity/ActHandler';
import { ActDecorator } from '../../activity/ActRegistry';
import { EATYE } from '../../data/EATYE';
import { activityDotKey, RedDotKey } from '../../data/RedDotKey';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';

/** Leads to the season war, from wherever activities are listed. */
@ActDecorator(EATYE.Act347)
export class QualifyingAct extends ActHandler {
  override viewName = 'QualifyingView';

  override onBindRedDot(id: number): void {
    RedDotMgr.Ins.addDotChildren(activityDotKey(id), RedDotKey.SeasonWar);
  }
}
