import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { activityDotKey, RedDotKey } from '../../../data/RedDotKey';
import { TeamUpType } from '../../../social/team/TeamUpEnum';
import { TeamUpModule } from '../../../social/team/TeamUpModule';
import type { TeamFloor } from '../../../social/team/teamFloors';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { floorState } from './teamChallenge';

/** The dots tell that floors are to be claimed, and that the team lacks somebody. */
@ActDecorator(EATYE.Act370)
export class TeamChallengeAct extends ActHandler {
  override viewName = 'ActTeamChallengeView';
  override hooks = {
    afterUpdate(): void {
      TeamUpModule.Ins.requestTeamsOnce();
      RedDotMgr.Ins.refreshDot(RedDotKey.TeamKind1Reward);
    },
  };

  override onBindRedDot(id: number): void {
    RedDotMgr.Ins.addDotChildren(activityDotKey(id), [RedDotKey.TeamKind1, RedDotKey.TeamKind1Reward]);
    RedDotMgr.Ins.registerDotCheck(RedDotKey.TeamKind1Reward, () => hasFloorToClaim(id));
  }
}

function hasFloorToClaim(id: number): boolean {
  const floors = ActModule.Ins.getInfo<readonly TeamFloor[]>(id)?.config ?? [];
  const info = TeamUpModule.Ins.getMyTeam(TeamUpType.TeamChallenge);
  return floors.some(floor => floorState(floor, info) === GoodsState.CANGET);
}
