import { TaskModule } from '../bag/task/TaskModule';
import { TaskModuleEventType } from '../bag/task/TaskModuleEventType';
import { TouchEventType } from '../core/events/TouchEventType';
import { stopTweens, tween } from '../engine/tween';
import { LayoutListView } from '../ui/list/LayoutListView';
import { NodePanel } from '../ui/view/NodePanel';
import { ScaleButton } from '../ui/widgets/ScaleButton';
import type { FishingTaskItem } from './FishingTaskItem';

/** Of the list, while it is folded out. */
const OPEN_Y = 0;
const CLOSED_Y = 60;
/** Seconds */
const SLIDE = 0.5;

/** Who asks for spirits today. The arrow folds the list in and out. */
export class BountyFold extends NodePanel {
  private readonly list = this.c('tasks', LayoutListView<FishingTaskItem>);
  private readonly body = this.g('tasksBody');
  private readonly arrow = this.c('tasksArrow', ScaleButton);
  private isMoving = false;

  protected override onShow(): void {
    this.listen(TaskModule.Ins, TaskModuleEventType.BountyTasksUpdated, this.refresh);
    this.listen(this.arrow, TouchEventType.TouchEnd, this.fold);
    this.untilHidden(() => {
      stopTweens(this.body);
      this.place(this.body.opacity > 0);
    });
  }

  override refresh(): void {
    const tasks = TaskModule.Ins.bountyTasks().sort((a, b) => a.index - b.index);
    this.list.items = tasks.map(({ config, key, target, claimed }) => {
      return { title: config.name ?? '', taskProgress: `${key}/${target}`, isGot: claimed };
    });
  }

  private fold(): void {
    if (this.isMoving) return;
    this.isMoving = true;
    const isOpen = this.body.y === OPEN_Y;
    this.body.active = true;
    tween(this.body)
      .to(SLIDE, { y: isOpen ? CLOSED_Y : OPEN_Y, opacity: isOpen ? 0 : 255 })
      .call(() => this.place(!isOpen))
      .start();
  }

  private place(isOpen: boolean): void {
    this.isMoving = false;
    Object.assign(this.body, { y: isOpen ? OPEN_Y : CLOSED_Y, opacity: isOpen ? 255 : 0, active: isOpen });
    this.arrow.node.angle = isOpen ? 90 : -90;
  }
}
