import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { ActRoundListPanel } from '../../view/ActRoundListPanel';
import { dailyGiftPurchase, dailyGiftRows } from './dailyGiftRows';
import type { DailyGiftClaim } from './dailyGifts';
import { sampleDailyGift } from './sampleDailyGift';
import { festivalDailyGift } from './sampleGifts';

/** The same as `ActDailyBuyGiftView`, for a festival. */
@RegisterClass('ActDailyBuyGiftPopup')
export class ActDailyBuyGiftPopup extends ActRoundListPanel {
  protected override buildListData(): readonly ActRewardRow[] {
    this.showPurchase(dailyGiftPurchase(this.code));
    return dailyGiftRows(this.code, claim => this.act<DailyGiftClaim>(claim));
  }
}

sampleArgs(ActDailyBuyGiftPopup, () => sampleDailyGift(EATYE.Act17031, festivalDailyGift));
