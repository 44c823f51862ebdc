import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { GoodsState } from '../../../data/GoodsState';
import type { PointLike } from '../../../engine/math';
import { ProgressTrack } from '../../../ui/common/display/ProgressTrack';
import { RewardBubble } from '../../../ui/common/reward/RewardBubble';
import type { ScoreBoxData } from '../../../ui/common/text/cells/ScoreBoxItem';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ActProxy } from '../../ActProxy';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { type Milestone, milestoneState } from './milestones';

/** A count on its way past rewards. `boxTrack('track', …)` shows them. */
export abstract class MilestoneView<Config, Data extends object> extends BaseActView<Config, Data> {
  readonly curNum = this.c('curNum', GameLabel);
  private readonly lb_time = this.c('lb_time', GameLabel);
  readonly track = this.c('track', ProgressTrack);
  private readonly title = this.c('title', GameSprite);
  private readonly bubble = this.c('bubble', RewardBubble);
  private isNew = false;

  protected abstract get milestones(): readonly Milestone[] | undefined;
  protected abstract get count(): number;
  protected abstract isClaimed(id: number): boolean;
  protected abstract claim(id: number): void;
  /** Whose data has the count. */
  protected abstract get countingAct(): number;

  protected override get shownActs(): readonly number[] {
    return [this.code, this.countingAct];
  }

  /** Others add to the count, too. */
  override onOpen(args: ActArgs): void {
    super.onOpen(args);
    this.isNew = true;
    const code = this.countingAct;
    ActProxy.Ins.requestData({ code }, [{ code }]);
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.setTitleImage(this.title);
    this.startCountdown(this.lb_time, '活动倒计时:');
    const { count } = this;
    const rows = [...listOf(this.milestones)].sort(([, a], [, b]) => a - b);
    const stateOf = (row: Milestone) => milestoneState(row, count, id => this.isClaimed(id));
    this.track.setNodes(
      rows.map((row): ScoreBoxData => {
        const [id, num, rewards] = row;
        const isLast = row === rows.at(-1);
        const chest = isLast ? 'chest_gold' : 'chest_blue';
        return {
          num,
          status: stateOf(row),
          closedImg: `item/${chest}`,
          openImg: `item/emptied_${chest}`,
          effect: isLast,
          onClick: (_, at) => this.onMilestone(id, rewards, at),
        };
      }),
    );
    this.track.setTargets(rows.map(([, need]) => need));
    this.track.setProgress(count);
    const due = rows.find(row => stateOf(row) === GoodsState.CANGET);
    if (this.isNew) this.track.scrollToValue(due?.[1] ?? count, -50);
    this.isNew = false;
  }

  /** It may have been claimed since it was drawn. */
  private onMilestone(id: number, rewards: readonly Thing[], at: PointLike): void {
    const row = listOf(this.milestones).find(([own]) => own === id);
    const isDue = row && milestoneState(row, this.count, own => this.isClaimed(own)) === GoodsState.CANGET;
    if (isDue) this.claim(id);
    else this.bubble.show(rewards, at, { x: 0, y: 130 });
  }
}
