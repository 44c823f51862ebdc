import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import type { HighPVPHisGuessItemComp } from './HighPVPHisGuessItemComp';
import { HighPVPModule } from './HighPVPModule';
import { HighPVPModuleEventType } from './HighPVPModuleEventType';
import { sampleChampionship } from './sampleChampionship';

/** On whom the player has bet this season, and how it went. */
@RegisterClass('HighPVPHisGuessView')
export class HighPVPHisGuessView extends PopupView {
  private readonly list = this.c('list', ScrollListView<HighPVPHisGuessItemComp>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    const module = HighPVPModule.Ins;
    const ask = () => module.bets.requestBetInfo();
    this.listen(module, HighPVPModuleEventType.BetInfoChanged, () => this.refresh());
    this.listen(module, HighPVPModuleEventType.InfoChanged, ask);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    ask();
  }

  override refresh(): void {
    this.list.updateItems(HighPVPModule.Ins.bets.betAnswer?.info?.history ?? []);
  }
}

sampleArgs(HighPVPHisGuessView, () => void sampleChampionship());
