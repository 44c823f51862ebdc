import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { EATYE } from '../../../data/EATYE';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { BaseActPopup } from '../../view/BaseActPopup';
import { sampleAct } from '../../view/sampleAct';
import type { FloorRewardCountItem } from './FloorRewardCountItem';
import type { FloorConfig, FloorData } from './floorDraw';
import { rewardCounts } from './rewardCounts';
import { sampleFloorData, sampleFloors } from './sampleFloors';

/** Which rewards the floor hides, and how many of them have been found. */
@RegisterClass('ActFloorRewardsPopup')
export class ActFloorRewardsPopup extends BaseActPopup<FloorConfig, FloorData> {
  private readonly list = this.c('list', ScrollListView<FloorRewardCountItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    super.onShow();
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    super.refresh();
    const { info, data } = this;
    this.list.updateItems(info?.config && data ? rewardCounts(info.config, data) : []);
  }
}

sampleArgs(ActFloorRewardsPopup, () => sampleAct(EATYE.Act340, sampleFloors, sampleFloorData));
