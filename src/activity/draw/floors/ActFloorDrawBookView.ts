import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { ActFloorDrawView, sampleFloorPage } from './ActFloorDrawView';
import { floorLooks } from './floorLooks';

/** The same with books. */
@RegisterClass('ActFloorDrawBookView')
export class ActFloorDrawBookView extends ActFloorDrawView {
  protected override readonly look = floorLooks.books;
}

sampleArgs(ActFloorDrawBookView, () => sampleFloorPage(EATYE.Act3340));
