import { View } from '../../../ui/view/View';
import { HighPVPModule } from '../HighPVPModule';
import { HighPVPModuleEventType } from '../HighPVPModuleEventType';

/** A page with matches of the knockout, which are asked for anew whenever the championship has gone on. */
export abstract class BracketView extends View {
  protected abstract draw(): void;

  protected override onShow(): void {
    const module = HighPVPModule.Ins;
    const ask = () => module.matches.requestSchedule();
    this.listen(module, HighPVPModuleEventType.ScheduleChanged, this.draw);
    this.listen(module, HighPVPModuleEventType.InfoChanged, ask);
    ask();
  }
}
