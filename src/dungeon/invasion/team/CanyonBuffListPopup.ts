import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { CanyonModule } from '../CanyonModule';
import { CanyonModuleEventType } from '../CanyonModuleEventType';
import { sampleCanyon } from '../sampleCanyon';
import type { CanyonBuffItem } from './CanyonBuffItem';
import { fillTalents } from './fillTalents';

/** The talents that the team has in this run. */
@RegisterClass('CanyonBuffListPopup')
export class CanyonBuffListPopup extends PopupView {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly talents = this.c('talents', ScrollListView<CanyonBuffItem>);

  override refresh(): void {
    fillTalents(this.talents);
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    const { BuffsChanged, BuffChosen, BuffAutoChosen } = CanyonModuleEventType;
    for (const news of [BuffsChanged, BuffChosen, BuffAutoChosen])
      this.listen(CanyonModule.Ins, news, () => this.refresh());
  }
}

sampleArgs(CanyonBuffListPopup, () => void sampleCanyon());
