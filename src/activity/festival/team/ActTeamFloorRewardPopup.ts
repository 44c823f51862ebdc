import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { sampleTeams } from '../../../social/team/sampleTeams';
import { TeamUpType } from '../../../social/team/TeamUpEnum';
import { TeamUpModule } from '../../../social/team/TeamUpModule';
import { TeamUpModuleEventType } from '../../../social/team/TeamUpModuleEventType';
import { TeamUpProxy } from '../../../social/team/TeamUpProxy';
import { sampleTeamFloors, type TeamFloor } from '../../../social/team/teamFloors';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActPopup } from '../../view/BaseActPopup';
import { sampleAct } from '../../view/sampleAct';
import type { ActTeamFloorRewardItem } from './ActTeamFloorRewardItem';
import { floorState } from './teamChallenge';

/** What the floors of the team challenge bring, each once. */
@RegisterClass('ActTeamFloorRewardPopup')
export class ActTeamFloorRewardPopup extends BaseActPopup<readonly TeamFloor[]> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  readonly list = this.c('list', ScrollListView<ActTeamFloorRewardItem>);

  protected override onShow(): void {
    super.onShow();
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(TeamUpModule.Ins, TeamUpModuleEventType.MyTeamChanged, (_, [type]: [TeamUpType]) => {
      if (type === TeamUpType.TeamChallenge) this.refresh();
    });
  }

  /** What was claimed comes last. The server refuses what isn't cleared. */
  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const team = TeamUpModule.Ins.getMyTeam(TeamUpType.TeamChallenge);
    const rows = (this.info?.config ?? []).map(row => {
      const [floor, , , rewards] = row;
      const btnFunc = () => TeamUpProxy.Ins.claimFloorReward({ floor });
      return { id: floor, title: `第${floor}关`, rewards, status: floorState(row, team), btnFunc };
    });
    const isClaimed = ({ status }: { status: GoodsState }) => status === GoodsState.RECEIVED;
    const open = rows.filter(row => !isClaimed(row)).sort((a, b) => a.id - b.id);
    this.list.updateItems([...open, ...rows.filter(isClaimed)]);
  }
}

sampleArgs(ActTeamFloorRewardPopup, () => {
  sampleTeams(TeamUpType.TeamChallenge);
  return sampleAct(EATYE.Act370, sampleTeamFloors, {});
});
