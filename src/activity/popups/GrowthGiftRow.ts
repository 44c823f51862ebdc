import { RegisterClass } from '../../core/base/RegisterClass';
import { BtnColor } from '../../data/BtnColor';
import { GoodsState } from '../../data/GoodsState';
import { ActRewardStateItem } from '../view/ActRewardStateItem';

/** Something that is sold once the player has reached it. Until then it has no button. */
@RegisterClass('GrowthGiftRow')
export class GrowthGiftRow extends ActRewardStateItem {
  protected override showButton(): void {
    const { status, btnText } = this.data;
    this.btn.node.active = status !== GoodsState.UNFINISHED;
    this.btn.color = status === GoodsState.CANGET ? BtnColor.YELLOW : BtnColor.GRAY;
    this.btn.string = status === GoodsState.CANGET ? btnText || '购买' : '已购买';
  }
}
