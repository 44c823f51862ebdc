/*
 * Shows the usual item tip with the count on its icon: it borrows the prefab of the parent class
 * and adds one step to each refresh.
 */
import { ItemTipPopup } from '../../../bag/detail/ItemTipPopup';
import { sampleItem } from '../../../bag/item/sampleItem';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { sampleArgs } from '../../../ui/view/samples';

/** What a single reward is, and how many of it there are. */
@RegisterClass('ItemTipCountPopup')
export class ItemTipCountPopup extends ItemTipPopup {
  override prefabUrl = ResPath.prefabPath('ItemTipPopup');

  override refresh(): void {
    super.refresh();
    // Comes after the parent's refresh, so nothing done there has the last word on the number.
    this.icon.showNum = true;
  }
}

sampleArgs(ItemTipCountPopup, () => ({ data: sampleItem(30000024) }));
