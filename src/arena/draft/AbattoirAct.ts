import { ActHandler } from '../../activity/ActHandler';
import { ActDecorator } from '../../activity/ActRegistry';
import { EATYE } from '../../data/EATYE';
import { activityDotKey, RedDotKey } from '../../data/RedDotKey';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';

/** The activity is only the door: `AbattoirModule` has the rest. */
@ActDecorator(EATYE.Abattoir)
export class AbattoirAct extends ActHandler {
  override viewName = 'AbattoirView';

  override onBindRedDot(id: number): void {
    RedDotMgr.Ins.addDotChildren(activityDotKey(id), RedDotKey.Abattoir);
  }
}
