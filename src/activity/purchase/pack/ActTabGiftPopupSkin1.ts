import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { ActTabGiftPopup } from './ActTabGiftPopup';
import { sampleGifts } from './sampleGifts';

/** For the lantern festival. */
@RegisterClass('ActTabGiftPopupSkin1')
export class ActTabGiftPopupSkin1 extends ActTabGiftPopup {}

sampleArgs(ActTabGiftPopupSkin1, () => sampleGifts(EATYE.Act2016));
