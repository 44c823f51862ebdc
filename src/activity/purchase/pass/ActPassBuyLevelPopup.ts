import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { sampleArgs } from '../../../ui/view/samples';
import { PassOfferPopup } from './PassOfferPopup';
import { samplePass } from './samplePass';

/** Sells a pass of the hall. */
@RegisterClass('ActPassBuyLevelPopup')
export class ActPassBuyLevelPopup extends PassOfferPopup {
  protected override readonly freeStates = [GoodsState.UNFINISHED];
}

sampleArgs(ActPassBuyLevelPopup, () => samplePass(EATYE.Act123));
