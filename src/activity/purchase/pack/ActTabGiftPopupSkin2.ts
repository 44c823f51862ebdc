import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { ActTabGiftPopup } from './ActTabGiftPopup';
import { sampleGifts } from './sampleGifts';

/** For the dragon boat festival. */
@RegisterClass('ActTabGiftPopupSkin2')
export class ActTabGiftPopupSkin2 extends ActTabGiftPopup {}

sampleArgs(ActTabGiftPopupSkin2, () => sampleGifts(EATYE.Act3016));
