import { RegisterClass } from '../../core/base/RegisterClass';
import { GoodsState } from '../../data/GoodsState';
import { ActRewardStateItem } from '../view/ActRewardStateItem';

/** The reward for reaching something. */
@RegisterClass('ActRewardRowItem')
export class ActRewardRowItem extends ActRewardStateItem {
  protected override showButton(): void {
    super.showButton();
    if (this.data.status === GoodsState.UNFINISHED) this.btn.string = '未达成';
  }
}
