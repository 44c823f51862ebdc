import { RegisterClass } from '../../core/base/RegisterClass';
import { TextureMonitor } from '../../core/monitor/TextureMonitor';
import { TimerMgr } from '../../core/time/TimerMgr';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';

/** Who holds how much memory, over the running game. */
@RegisterClass('MemoryReportView')
export class MemoryReportView extends View {
  override blockInput = false;
  private readonly lines = this.c('lines', GameLabel);

  protected override onShow(): void {
    const timer = TimerMgr.Ins.loop(1, () => this.refresh());
    this.untilHidden(() => TimerMgr.Ins.remove(timer));
  }

  override refresh(): void {
    const reports = TextureMonitor.Ins.reports();
    this.lines.string = reports.map(({ tip }) => tip).join('\n');
  }
}
