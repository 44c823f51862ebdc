import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { ActDailyBuyGiftView } from './ActDailyBuyGiftView';
import { sampleDailyGift } from './sampleDailyGift';
import { largeDailyGift } from './sampleGifts';

/** A second one, for those who want both. */
@RegisterClass('ActDailyBuyGiftView2')
export class ActDailyBuyGiftView2 extends ActDailyBuyGiftView {}

sampleArgs(ActDailyBuyGiftView2, () => sampleDailyGift(EATYE.Act7087, largeDailyGift));
