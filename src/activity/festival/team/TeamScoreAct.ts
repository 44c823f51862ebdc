import { EATYE } from '../../../data/EATYE';
import { activityDotKey, RedDotKey } from '../../../data/RedDotKey';
import { TeamUpModule } from '../../../social/team/TeamUpModule';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { ActHandler } from '../../ActHandler';
import { ActDecorator } from '../../ActRegistry';

/** The dot tells that the team lacks somebody. */
@ActDecorator(EATYE.Act371)
export class TeamScoreAct extends ActHandler {
  override viewName = 'ActTeamScoreView';
  override hooks = { afterUpdate: () => TeamUpModule.Ins.requestTeamsOnce() };

  override onBindRedDot(id: number): void {
    RedDotMgr.Ins.addDotChildren(activityDotKey(id), RedDotKey.TeamKind2);
  }
}
