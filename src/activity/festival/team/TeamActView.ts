import { TouchEventType } from '../../../core/events/TouchEventType';
import type { TeamMember } from '../../../net/records/Team';
import { RoleModule } from '../../../player/RoleModule';
import { SummonerRankRules } from '../../../player/summoner/SummonerRankRules';
import { TeamUpApplyEventType, TeamUpApplyPanel } from '../../../social/team/TeamUpApplyPanel';
import type { TeamUpType } from '../../../social/team/TeamUpEnum';
import { TeamUpMembers } from '../../../social/team/TeamUpMembers';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ModelActionName } from '../../../ui/common/model/SpineModelComponent';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import type { ActData } from '../../ActHandler';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';

/** Base of what teams of five do together. Who has no team stands there alone. `teamPage` makes the prefab. */
export abstract class TeamActView<Config, Data extends ActData> extends BaseActView<Config, Data> {
  protected abstract readonly teamType: TeamUpType;
  private readonly title = this.c('title', GameSprite);
  private readonly lb_time = this.c('lb_time', GameLabel);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  protected readonly teamPanel = this.c('teamPanel', TeamUpApplyPanel);

  private readonly noTeam = this.g('alone');
  private readonly ownModel = this.c('ownModel', SpinePlayer);
  private readonly myName1 = this.c('myName1', GameLabel);
  private readonly inTeam = this.g('together');
  private readonly teamName = this.c('teamName', GameLabel);
  private readonly members = this.c('members', TeamUpMembers);

  protected override onShow(): void {
    super.onShow();
    this.listen(this.helpBtn, TouchEventType.Click, this.showHelp);
    this.listen(this.teamPanel, TeamUpApplyEventType.TeamStateChanged, () => this.showTeam());
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.setTitleImage(this.title);
    this.startCountdown(this.lb_time, '活动倒计时:');
    this.teamPanel.init({ teamType: this.teamType });
    this.showTeam();
  }

  protected showTeam(): void {
    const { team } = this.teamPanel.getMyTeam()?.entry ?? {};
    this.noTeam.active = !team;
    this.inTeam.active = team !== undefined;
    if (team) {
      this.teamName.string = team.name;
      this.members.show(this.teamType, member => this.labelOf(member));
    } else {
      this.myName1.string = RoleModule.Ins.info?.name ?? '';
      this.ownModel.source = SummonerRankRules.summonerModelPath();
      this.ownModel.play(ModelActionName.DJ, true);
    }
  }

  /** What stands below a name, or below a free place. */
  protected labelOf(_member?: TeamMember): string {
    return '';
  }
}
