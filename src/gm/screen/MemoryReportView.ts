import { RegisterClass } from '../../core/base/RegisterClass';
import { TextureMonitor } from '../../core/monitor/TextureMonitor';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';

/** Who holds how much memory, over the running game. */
@RegisterClass('MemoryReportView')
export class MemoryReportView extends View {
  override blockInput = false;
  private readonly lines = this.c('lines', GameLabel);

  protected override onShow(): void {
    this.everySecond(() => this.refresh());
  }

  override refresh(): void {
    const reports = TextureMonitor.Ins.reports();
    this.lines.string = reports.map(({ tip }) => tip).join('\n');
  }
}
