import { EATYE } from '../../../data/EATYE';
import { activityDotKey, RedDotKey } from '../../../data/RedDotKey';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { ActDecorator } from '../../ActRegistry';
import { ExpPassAct } from './ExpPassAct';
import type { PassStage } from './passes';

/** The passes of a contest, beside which their button stands. */
@ActDecorator(EATYE.DuelBounty)
@ActDecorator(EATYE.Act1033)
export class ContestPassAct extends ExpPassAct {
  override viewName = 'ActExchangePassPopup';
  override offerView = 'ActPassUnlockPopup';
  override levelView = 'ActExchangePassAddLevelPopup';

  /** Here stages have numbers. */
  protected override stageIn(stages: readonly PassStage[], stage: number): PassStage | undefined {
    return stages.find(([number]) => number === stage);
  }

  override onBindRedDot(id: number): void {
    const contest = id === EATYE.Act1033 ? RedDotKey.BossEvents : RedDotKey.DuelHall;
    RedDotMgr.Ins.addDotChildren(contest, activityDotKey(id));
  }
}
