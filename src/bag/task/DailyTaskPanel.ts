import { RegisterClass } from '../../core/base/RegisterClass';
import { sampleArgs } from '../../ui/view/samples';
import { PeriodPanel } from './PeriodPanel';
import { sampleTasks } from './sampleTasks';
import { TaskKind } from './TaskEnum';

@RegisterClass('DailyTaskPanel')
export class DailyTaskPanel extends PeriodPanel {
  protected override readonly kind = TaskKind.Daily;
}

sampleArgs(DailyTaskPanel, sampleTasks);
