import { TaskKind } from '../../bag/task/TaskEnum';
import { TaskModule } from '../../bag/task/TaskModule';
import { listOf } from '../../core/base/readJson';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { NO_RISE, type RiseRow, type UpArrowLabel } from '../../ui/common/attr/UpArrowLabel';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { NodePanel } from '../../ui/view/NodePanel';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { FishingModule } from '../FishingModule';
import type { TackleInfo } from '../FishingMsg';
import { FishingProxy } from '../FishingProxy';
import type { TackleLevelRow } from '../fishingTables';

/** 强化: each level costs materials. Before some of them a task has to be done. */
export class TackleLevelPanel extends NodePanel {
  private readonly attrs = this.c('levelAttrs', LayoutListView<UpArrowLabel>);
  private readonly stateLabel = this.c('levelState', GameLabel);
  private readonly upBtn = this.c('btn_up', ColorCostBtn);
  private readonly taskBox = this.g('breakTask');
  private readonly taskLabel = this.c('taskName', GameLabel);
  private readonly progressLabel = this.c('taskProgress', GameLabel);
  private readonly doneMark = this.g('taskDone');
  private readonly taskHint = this.g('taskHint');
  private readonly breakBtn = this.c('btn_break', ColorCostBtn);
  /** The button with its red dot. */
  private readonly breakPlace = this.g('breakPlace');
  private piece?: TackleInfo;

  protected override onShow(): void {
    this.listen(this.upBtn, TouchEventType.Click, this.levelUp);
    this.listen(this.breakBtn, TouchEventType.Click, this.levelUp);
  }

  override refresh(piece: TackleInfo): void {
    this.piece = piece;
    const { tackle } = FishingModule.Ins;
    const row = tackle.rowOf(piece);
    const next = tackle.rowOf({ ...piece, level: piece.level + 1 });
    this.attrs.items = risesOf(row, next);
    const isBreak = Boolean(row?.breakTask);
    this.stateLabel.node.active = !isBreak;
    this.stateLabel.string = next ? '升到本阶最高级后，可进行突破' : '突破已达上限';
    this.upBtn.node.active = !isBreak && next !== undefined;
    this.taskBox.active = isBreak;
    const [price] = listOf(row?.cost);
    for (const button of [this.upBtn, this.breakBtn]) {
      button.cost = price && { kind: price[0], code: price[1], num: price[2] };
    }
    if (isBreak) this.showTask();
  }

  private get task() {
    const wanted = this.piece && FishingModule.Ins.tackle.rowOf(this.piece)?.breakTask;
    return TaskModule.Ins.tasksOf(TaskKind.FishGear).find(({ code }) => code === wanted);
  }

  private showTask(): void {
    const { task } = this;
    this.taskLabel.string = task ? `${task.config.desc}:` : '';
    this.progressLabel.string = task && !task.isDone ? `${task.key}/${task.target}` : '';
    this.doneMark.active = task?.isDone ?? false;
    this.taskHint.active = task !== undefined && !task.isDone;
    this.breakPlace.active = task?.isClaimable ?? false;
  }

  private levelUp(): void {
    const { piece, task } = this;
    const isBreak = Boolean(piece && FishingModule.Ins.tackle.rowOf(piece)?.breakTask);
    if (!piece) return;
    if (isBreak && !task?.isDone) toast.show('突破任务尚未完成');
    else FishingProxy.Ins.tackleUpLevel({ code: piece.code }, [() => toast.show(isBreak ? '突破成功' : '强化成功')]);
  }
}

/** What the next level makes of this one. */
function risesOf(row: TackleLevelRow | undefined, next: TackleLevelRow | undefined): RiseRow[] {
  const after = new Map(next?.attrs);
  const now = [...new Map(row?.attrs)].sort(([a], [b]) => a - b);
  return now.map(([kind, value], i) => {
    const unit = EntityConfigUtil.attrSuffix(kind);
    return {
      name: `${EntityConfigUtil.fishAttrName(kind)}：`,
      leftAttr: EntityConfigUtil.formatFishAttr(kind, value),
      leftSuffix: next ? unit : `${unit}(已满级)`,
      rightAttr: next ? EntityConfigUtil.formatFishAttr(kind, after.get(kind)) : NO_RISE,
      rightSuffix: unit,
      showBackground: i % 2 === 1,
    };
  });
}
