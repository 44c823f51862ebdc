import { RegisterClass } from '../../../core/base/RegisterClass';
import { toast } from '../../../core/open/toast';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import type { PointLike } from '../../../engine/math';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { ProgressTrack } from '../../../ui/common/display/ProgressTrack';
import { RewardBubble } from '../../../ui/common/reward/RewardBubble';
import type { ScoreBoxData as ShownBox } from '../../../ui/common/text/cells/ScoreBoxItem';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import type { ActAnswer, ActRequest } from '../../ActActions';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { sampleAct } from '../../view/sampleAct';
import { chainRows } from '../taskRows';
import type { ActScoreTaskItem, ScoreTaskRow } from './ActScoreTaskItem';
import { sampleScoreBoxes } from './sampleScoreBoxes';
import {
  boxState,
  type ScoreBox,
  type ScoreBoxConfig,
  type ScoreBoxData,
  type ScoreClaim,
  ScoreClaimKind,
} from './scoreBoxes';

/** Tasks bring points, and points open boxes. */
@RegisterClass('ActScoreBoxTaskView')
export class ActScoreBoxTaskView extends BaseActView<ScoreBoxConfig, ScoreBoxData> {
  private readonly title = this.c('title', GameSprite);
  readonly list = this.c('sl_root', ScrollListView<ActScoreTaskItem>);
  private readonly myGrade = this.c('myGrade', GameLabel);
  readonly track = this.c('boxes', ProgressTrack);
  private readonly bubble = this.c('bubble', RewardBubble);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.bubble.hide();
    this.setTitleImage(this.title);
    this.list.updateItems(this.buildRows());
    this.showBoxes();
  }

  private buildRows(): ScoreTaskRow[] {
    const tasks = (this.info?.config?.[0] ?? []).map(([id, chain, [goal = 0], title, rewards]) => {
      return { id, chain, goal, title, rewards, btnFunc: this.onRowClick };
    });
    return this.data ? chainRows(tasks, this.data.tasks) : [];
  }

  private readonly onRowClick = ({ id, status, rewards }: ScoreTaskRow): void => {
    if (status === GoodsState.CANGET)
      this.actNotifyFirst<ScoreClaim>({ id: ScoreClaimKind.Task, code: id }, { points: rewards });
    else toast.show(status === GoodsState.RECEIVED ? '已领取' : '未满足条件');
  };

  /** The first box that can be opened is in sight, or else the place that the player has reached. */
  private showBoxes(): void {
    const { data = {} } = this;
    const { score = 0 } = data;
    const rows = (this.data && this.info?.config?.[1]) ?? [];
    const boxes = rows.map((row, i): ShownBox => {
      const [, num, , [closedImg, openImg]] = row;
      const onClick = (_: ShownBox, at: PointLike) => this.onBoxClick(row, at);
      return { num, closedImg, openImg, status: boxState(row, data), effect: i === rows.length - 1, onClick };
    });
    const open = boxes.filter(({ status }) => status === GoodsState.CANGET).map(({ num }) => num);
    this.myGrade.string = String(score);
    this.track.setNodes(boxes);
    this.track.setTargets(boxes.map(({ num }) => num));
    this.track.setProgress(score);
    this.track.scrollToValue(open.length ? Math.min(...open) : score, -50);
  }

  /** What could be opened when it was tapped may be open by now. */
  private onBoxClick(box: ScoreBox, at: PointLike): void {
    const [code, , rewards] = box;
    if (boxState(box, this.data ?? {}) === GoodsState.CANGET)
      this.actNotifyFirst<ScoreClaim>({ id: ScoreClaimKind.Box, code });
    else this.bubble.show(rewards, at, { x: 0, y: 100 });
  }

  override onActionResult(request: ActRequest, answer: ActAnswer): void {
    super.onActionResult(request, answer);
    const { points } = request as { points?: number };
    const [[kind, code] = []] = this.info?.config?.[3] ?? [];
    const gained = points && kind && code && EntityFactory.Ins.create({ kind, code, num: points });
    if (gained) $ta(gained);
  }
}

sampleArgs(ActScoreBoxTaskView, () => {
  const tasks = sampleScoreBoxes[0].map(([code, , [goal = 0]], i) => ({
    code,
    key: i < 5 ? goal : 3,
    received: i < 1,
  }));
  return sampleAct(EATYE.Act373, sampleScoreBoxes, { tasks, score: 90, boxFlags: 1 } satisfies ScoreBoxData);
});
