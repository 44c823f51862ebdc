import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { NumFormat } from '../../core/text/NumFormat';
import { FeatureId } from '../../data/FeatureId';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { sampleTeams } from './sampleTeams';
import { placesOf, TeamUpType } from './TeamUpEnum';
import { TeamUpModule } from './TeamUpModule';
import { TeamUpModuleEventType } from './TeamUpModuleEventType';
import type { TeamUpPlaceItem } from './TeamUpPlaceItem';

interface PageArgs {
  teamType: TeamUpType;
}

/** The player's team of one type. Nothing leads here yet. */
@RegisterClass('TeamUpPageView')
export class TeamUpPageView extends View<PageArgs> {
  override isFullScreen = true;
  override coverNotch = true;
  private readonly inTeam = this.g('inTeam');
  private readonly noTeam = this.g('noTeam');
  private readonly teamName = this.c('teamName', GameLabel);
  private readonly power = this.c('power', GameLabel);
  private readonly places = this.c('places', LayoutListView<TeamUpPlaceItem>);
  private readonly memberBtn = this.c('memberBtn', ColorBtn);
  private readonly hallBtn = this.c('hallBtn', ColorBtn);
  private readonly settingBtn = this.c('settingBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    const open = (view: string, args: unknown) => void UIMgr.Ins.open(view, ViewLayerType.Window, args);
    this.listen(this.memberBtn, TouchEventType.Click, () => open('TeamUpMemberPopup', this.args.teamType));
    this.listen(this.hallBtn, TouchEventType.Click, () => open('TeamUpHallView', { teamType: this.args.teamType }));
    this.listen(this.settingBtn, TouchEventType.Click, () => open('TeamUpSettingPopup', this.args.teamType));
    this.listen(this.closeBtn, TouchEventType.Click, () => {
      MainStateMgr.Ins.setState(FeatureId.ChallengeTab, true);
      this.close();
    });
    const { MyTeamChanged, TeamCreated } = TeamUpModuleEventType;
    for (const event of [MyTeamChanged, TeamCreated])
      this.listen(TeamUpModule.Ins, event, (_, [type]: [TeamUpType]) => {
        if (type === this.args.teamType) this.refresh();
      });
  }

  override refresh(): void {
    const { teamType } = this.args;
    const { team } = TeamUpModule.Ins.getMyTeam(teamType)?.entry ?? {};
    this.inTeam.active = team !== undefined;
    this.noTeam.active = !team;
    if (!team) return;
    const { name, power, members = [] } = team;
    this.teamName.string = name;
    this.power.string = NumFormat.formatNum(power);
    this.places.items = Array.from({ length: placesOf(teamType) }, (_, i) => ({ info: members[i]?.player, teamType }));
  }
}

sampleArgs(TeamUpPageView, () => {
  sampleTeams();
  return { teamType: TeamUpType.TeamIdle };
});
