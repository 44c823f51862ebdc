import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { ActTaskListView } from '../../view/ActTaskListView';
import { dailyGiftPurchase, dailyGiftRows } from './dailyGiftRows';
import type { DailyGiftClaim } from './dailyGifts';
import { sampleDailyGift } from './sampleDailyGift';
import { dailyGift } from './sampleGifts';

/** A pack that is bought once and pays out day by day. */
@RegisterClass('ActDailyBuyGiftView')
export class ActDailyBuyGiftView extends ActTaskListView {
  protected override buildListData(): readonly ActRewardRow[] {
    this.showPurchase(dailyGiftPurchase(this.code));
    return dailyGiftRows(this.code, claim => this.act<DailyGiftClaim>(claim));
  }
}

sampleArgs(ActDailyBuyGiftView, () => sampleDailyGift(EATYE.Act31, dailyGift, true));
