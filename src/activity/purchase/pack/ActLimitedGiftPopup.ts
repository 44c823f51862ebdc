import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { PackPages } from './PackPages';
import { sampleLimitedGifts } from './sampleGifts';

/** Gift packs that come now and then, for a few hours. */
@RegisterClass('ActLimitedGiftPopup')
export class ActLimitedGiftPopup extends PackPages {}

sampleArgs(ActLimitedGiftPopup, () => sampleLimitedGifts(EATYE.Act2044));
