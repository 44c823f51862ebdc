import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { ActFloorDrawView, sampleFloorPage } from './ActFloorDrawView';
import { floorLooks } from './floorLooks';

/** The same with eggs. */
@RegisterClass('ActFloorDrawEggView')
export class ActFloorDrawEggView extends ActFloorDrawView {
  protected override readonly look = floorLooks.eggs;
}

sampleArgs(ActFloorDrawEggView, () => sampleFloorPage(EATYE.Act2340));
