import { RegisterClass } from '../../../core/base/RegisterClass';
import { BtnColor } from '../../../data/BtnColor';
import { GoodsState } from '../../../data/GoodsState';
import { ActRewardStateItem } from '../../view/ActRewardStateItem';

/** What a floor brings each member of the team. */
@RegisterClass('ActTeamFloorRewardItem')
export class ActTeamFloorRewardItem extends ActRewardStateItem {
  protected override showButton(): void {
    super.showButton();
    if (this.data.status === GoodsState.CANGET) this.btn.color = BtnColor.YELLOW;
    if (this.data.status === GoodsState.UNFINISHED) this.btn.string = '未通关';
  }
}
