import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpiritTable } from '../fishingTables';
import type { SpiritModelItem } from './SpiritModelItem';

/** For testers: every spirit with its icon and its skeleton. */
@RegisterClass('SpiritModelPopup')
export class SpiritModelPopup extends PopupView {
  private readonly list = this.c('spirits', ScrollListView<SpiritModelItem>);
  private readonly closeBtn = this.c('closeBtn', ScaleButton);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    this.list.items = SpiritTable.store.getValues().toArray();
  }
}
