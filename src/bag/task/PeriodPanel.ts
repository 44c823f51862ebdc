import { TouchEventType } from '../../core/events/TouchEventType';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ProgressBarEx } from '../../ui/widgets/ProgressBarEx';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import type { AchieveItem } from './AchieveItem';
import { showTasks } from './showTasks';
import { TaskBoxCell } from './TaskBoxCell';
import { TaskBoxState } from './TaskEnum';
import { type TaskBoxVo, TaskModule } from './TaskModule';
import { TaskProxy } from './TaskProxy';
import { newsOf, type PeriodKind, periods } from './taskKinds';

/** The tasks of a day or a week, whose points open five boxes. */
export abstract class PeriodPanel extends View {
  override fitToSafeArea = false;
  override blockInput = false;
  protected abstract readonly kind: PeriodKind;
  private readonly list = this.c('sl_root', ScrollListView<AchieveItem>);
  private readonly pointsLb = this.c('pointsLb', GameLabel);
  private readonly bar = this.c('bar', ProgressBarEx);
  private readonly tipLb = this.c('tipLb', GameLabel);
  private readonly boxes = [1, 2, 3, 4, 5].map(i => this.c(`box${i}`, TaskBoxCell));

  override onOpen(): void {
    this.list.scrollToIndex(0);
  }

  protected override onShow(): void {
    this.listen(TaskModule.Ins, newsOf(this.kind).event!, () => showTasks(this.list, this.kind));
    this.listen(TaskModule.Ins, periods[this.kind].event, () => this.showBoxes());
    for (const box of this.boxes) {
      this.listen(box.getComponent(ScaleButton)!, TouchEventType.Click, () => this.openBox(box.data));
    }
  }

  override refresh(): void {
    showTasks(this.list, this.kind);
    this.showBoxes();
  }

  private showBoxes(): void {
    const { kind, bar } = this;
    const points = TaskModule.Ins.pointsOf(kind);
    const boxes = TaskModule.Ins.boxesOf(kind);
    this.pointsLb.string = String(points);
    bar.maxValue = boxes.at(-1)?.cfg.points ?? 0;
    bar.curValue = points;
    this.tipLb.string = tipOf(boxes, points);
    this.boxes.forEach((cell, i) => {
      cell.node.active = i < boxes.length;
      cell.data = boxes[i];
    });
  }

  private openBox({ cfg, status }: TaskBoxVo): void {
    if (status === TaskBoxState.Achieve) TaskProxy.Ins.openBox(this.kind, cfg.points);
  }
}

function tipOf(boxes: readonly TaskBoxVo[], points: number): string {
  const first = (state: TaskBoxState) => boxes.find(({ status }) => status === state);
  if (first(TaskBoxState.Achieve)) return '宝箱已备好，点击即可开启';
  const next = first(TaskBoxState.NotReached);
  return next ? `再得${next.cfg.points - points}点活跃度，开启下一个宝箱` : '宝箱已全部开启';
}
