import { RegisterClass } from '../../../core/base/RegisterClass';
import { LayoutListView } from '../../list/LayoutListView';
import { type Things, toRecords } from '../item/ItemGrid';
import type { ItemIcon } from '../item/ItemIcon';

/** What stands side by side without being dragged. */
const FITS = 3;

/** Icons in one row; when there are many, the player drags them. */
@RegisterClass('RewardStrip')
export class RewardStrip extends LayoutListView<ItemIcon> {
  set things(things: Things | undefined) {
    this.items = toRecords(things);
    this.scrollView!.enabled = this.items.length > FITS;
    this.scrollView!.scrollToLeft();
  }
}
