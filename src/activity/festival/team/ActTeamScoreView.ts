import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { EATYE } from '../../../data/EATYE';
import type { PointLike } from '../../../engine/math';
import type { TeamMember } from '../../../net/records/Team';
import { RoleModule } from '../../../player/RoleModule';
import { sampleTeams } from '../../../social/team/sampleTeams';
import { TeamUpType } from '../../../social/team/TeamUpEnum';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ProgressTrack } from '../../../ui/common/display/ProgressTrack';
import { RewardBubble } from '../../../ui/common/reward/RewardBubble';
import type { ScoreBoxData as ShownBox } from '../../../ui/common/text/cells/ScoreBoxItem';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { ActModule } from '../../ActModule';
import { sampleScoreBoxes } from '../../task/boxes/sampleScoreBoxes';
import type { ScoreBoxData } from '../../task/boxes/scoreBoxes';
import { sampleAct } from '../../view/sampleAct';
import { TeamActView } from './TeamActView';
import { sampleTeamScore, type TeamScoreConfig } from './teamScore';

/** The points that all members win by their tasks count together. */
@RegisterClass('ActTeamScoreView')
export class ActTeamScoreView extends TeamActView<TeamScoreConfig, object> {
  protected override readonly teamType = TeamUpType.TeamGoal;
  private readonly total = this.c('total', GameLabel);
  private readonly rewardBtn = this.c('rewardBtn', ColorBtn);
  private readonly track = this.c('goals', ProgressTrack);
  private readonly bubble = this.c('bubble', RewardBubble);

  private get goals() {
    return this.info?.config?.[0] ?? [];
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.rewardBtn, TouchEventType.Click, () => {
      const rows = this.goals.map(([, score, rewards]) => ({ text: `${score}分`, rewards }));
      UIMgr.Ins.open('ActScoreTierPopup', ViewLayerType.Window, rows);
    });
  }

  /** The player's own points belong to the activity with the tasks. */
  protected override onDataUpdate(_: ActModule, [id]: [id?: number]): void {
    if (id === this.code || id === EATYE.Act373) this.refresh();
  }

  protected override showTeam(): void {
    super.showTeam();
    const { members } = this.teamPanel.getMyTeam()?.entry?.team ?? {};
    const score = members ? members.reduce((sum, member) => sum + scoreOf(member), 0) : ownScore();
    this.total.string = `${members ? '队伍' : '我的'}积分：${score}`;
    this.track.setNodes(
      this.goals.map(([, num, rewards, [closedImg, openImg]]): ShownBox => {
        const onClick = (_: ShownBox, at: PointLike) => this.bubble.show(rewards, at, { x: 0, y: 100 });
        return { num, closedImg, openImg, onClick };
      }),
    );
    this.track.setTargets(this.goals.map(([, num]) => num));
    this.track.setProgress(members ? score : 0);
    this.track.scrollToValue(members ? score : 0);
  }

  protected override labelOf(member?: TeamMember): string {
    return `积分：${scoreOf(member)}`;
  }
}

const ownScore = (): number => ActModule.Ins.getData<ScoreBoxData>(EATYE.Act373)?.score ?? 0;

/** The team's record may be older than what the player has just won. */
const scoreOf = (member?: TeamMember): number =>
  member?.player?.roleId === RoleModule.Ins.info?.roleId ? ownScore() : (member?.key ?? 0);

sampleArgs(ActTeamScoreView, () => {
  sampleTeams(TeamUpType.TeamGoal);
  sampleAct(EATYE.Act373, sampleScoreBoxes, { score: 150 } satisfies ScoreBoxData);
  return sampleAct(EATYE.Act371, sampleTeamScore, {});
});
