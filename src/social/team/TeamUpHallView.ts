import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { showDot } from '../../ui/common/reddot/showDot';
import { PopupView } from '../../ui/view/PopupView';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TabBar } from '../../ui/widgets/TabBar';
import { sampleTeams } from './sampleTeams';
import { InviteSource, TeamListKind, TeamRole, TeamUpType } from './TeamUpEnum';
import { TeamUpModule } from './TeamUpModule';
import { TeamUpModuleEventType } from './TeamUpModuleEventType';

interface HallArgs {
  teamType: TeamUpType;
  /** Captains see who has applied; otherwise they look for somebody to invite, like any member. */
  captainArgs?: boolean;
  TeamChallengeTitleStr?: string;
}

interface Page {
  text: string;
  view: string;
  args: unknown;
  /** Somebody waits for an answer there. */
  isWaiting?(): boolean;
}

const titles: Readonly<Partial<Record<TeamUpType, string>>> = {
  [TeamUpType.TeamChallenge]: '组队挑战大厅',
  [TeamUpType.TeamGoal]: '组队达标大厅',
  [TeamUpType.TeamIdle]: '组队挂机大厅',
};

/** Here players find a team, and teams find players. */
@RegisterClass('TeamUpHallView')
export class TeamUpHallView extends PopupView<HallArgs> {
  private readonly title = this.c('title', GameLabel);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly tabBar = this.c('tabBar', TabBar);
  private readonly host = this.c('host', SubViewHost);
  private pages: readonly Page[] = [];
  /** Of the player, for whom the pages are. */
  private role?: TeamRole;

  protected override onInit(): void {
    this.tabBar.onSelect = index => this.showPage(index);
  }

  override onOpen(): void {
    this.role = undefined;
  }

  override refresh(): void {
    const role = TeamUpModule.Ins.getTeamRole(this.args.teamType);
    if (role === this.role) this.showDots();
    else this.showPages(role);
  }

  private showPages(role: TeamRole): void {
    const { teamType, captainArgs, TeamChallengeTitleStr } = this.args;
    const isJudging = captainArgs === true && role === TeamRole.captain;
    this.role = role;
    if (role === TeamRole.unTeam) {
      this.title.string = TeamChallengeTitleStr || titles[teamType] || '';
      this.pages = waysIn(teamType);
    } else {
      this.title.string = isJudging ? '申请列表' : '添加队友';
      this.pages = isJudging ? applications(teamType) : candidates(teamType);
    }
    this.tabBar.setData(this.pages.map(({ text }) => ({ text })));
    this.tabBar.select(0);
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    const { ApplyListChanged, ApplyExpired, InviteListChanged, MyTeamChanged } = TeamUpModuleEventType;
    for (const event of [ApplyListChanged, ApplyExpired, InviteListChanged, MyTeamChanged])
      this.listen(TeamUpModule.Ins, event, (_, [type]: [TeamUpType]) => {
        if (type === this.args.teamType) this.refresh();
      });
  }

  private showPage(index: number): void {
    const { view, args } = this.pages[index]!;
    if (!this.host.isOpen(view) || this.host.getCurrent()?.args !== args) this.host.open(view, args);
    this.showDots();
  }

  private showDots(): void {
    for (const [i, tab] of this.tabBar.items.entries()) showDot(tab, this.pages[i]?.isWaiting?.() === true);
  }
}

const waysIn = (teamType: TeamUpType): Page[] => [
  { text: '队\n伍', view: 'TeamUpTeamListPanel', args: { teamType, unTeamViewType: TeamListKind.Browse } },
  {
    text: '邀\n请',
    view: 'TeamUpTeamListPanel',
    args: { teamType, unTeamViewType: TeamListKind.Invited },
    isWaiting: () => TeamUpModule.Ins.getInvites(teamType).length > 0,
  },
];

const applications = (teamType: TeamUpType): Page[] => [
  {
    text: '申\n请',
    view: 'TeamUpInvitePanel',
    args: teamType,
    isWaiting: () => TeamUpModule.Ins.hasValidApplications(teamType),
  },
];

const candidates = (teamType: TeamUpType): Page[] => [
  { text: '好\n友', view: 'TeamUpCandidatePanel', args: { teamType, inviteSource: InviteSource.friend } },
  { text: '联\n盟', view: 'TeamUpCandidatePanel', args: { teamType, inviteSource: InviteSource.union } },
];

sampleArgs(TeamUpHallView, () => {
  sampleTeams();
  return { teamType: TeamUpType.TeamIdle };
});
