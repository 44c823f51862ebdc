import { RegisterClass } from '../../core/base/RegisterClass';
import { TabItem, type TabRecord } from '../../ui/widgets/TabItem';

export interface HallTab extends TabRecord {
  /** The activity's id. */
  index: number;
  isSelected: boolean;
}

/** A tab in a list that scrolls. */
@RegisterClass('HallTabItem')
export class HallTabItem extends TabItem {
  override get data(): HallTab {
    return super.data as HallTab;
  }

  override set data(tab: HallTab) {
    this.show(tab, tab.isSelected);
  }
}
