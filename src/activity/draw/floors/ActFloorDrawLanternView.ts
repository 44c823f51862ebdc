import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { ActFloorDrawView, sampleFloorPage } from './ActFloorDrawView';
import { floorLooks } from './floorLooks';

/** The same with lanterns. */
@RegisterClass('ActFloorDrawLanternView')
export class ActFloorDrawLanternView extends ActFloorDrawView {
  protected override readonly look = floorLooks.lanterns;
}

sampleArgs(ActFloorDrawLanternView, () => sampleFloorPage(EATYE.Act1340));
