import { RegisterClass } from '../../core/base/RegisterClass';
import { GoodsState } from '../../data/GoodsState';
import { field } from '../../engine/fields';
import type { ProgressBarEx } from '../../ui/widgets/ProgressBarEx';
import { ActRewardStateItem } from '../view/ActRewardStateItem';

/** A task that the host counts, with a bar that shows how far it is. */
@RegisterClass('CommunityTaskItem')
export class CommunityTaskItem extends ActRewardStateItem {
  @field bar!: ProgressBarEx;

  override onRefresh(): void {
    super.onRefresh();
    const { key = 0, max } = this.data;
    this.bar.init(Number(key), max || 1);
  }

  protected override showButton(): void {
    super.showButton();
    if (this.data.status === GoodsState.CANGET) this.btn.string = '领 取';
  }
}
