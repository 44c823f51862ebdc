import { RegisterClass } from '../../core/base/RegisterClass';
import { sampleArgs } from '../../ui/view/samples';
import { PeriodPanel } from './PeriodPanel';
import { sampleTasks } from './sampleTasks';
import { TaskKind } from './TaskEnum';

@RegisterClass('WeeklyTaskPanel')
export class WeeklyTaskPanel extends PeriodPanel {
  protected override readonly kind = TaskKind.Week;
}

sampleArgs(WeeklyTaskPanel, sampleTasks);
