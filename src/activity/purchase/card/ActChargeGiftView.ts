import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { ActTaskListView } from '../../view/ActTaskListView';
import { sampleAct } from '../../view/sampleAct';
import { samplePrices } from '../goods/sampleShop';
import { chargeGiftRows } from './chargeGiftRows';
import type { ChargeClaim, ChargeGiftData } from './charges';
import { chargeGifts } from './sampleCharges';

/** Packs, and rewards for all that the player has paid. */
@RegisterClass('ActChargeGiftView')
export class ActChargeGiftView extends ActTaskListView {
  protected override buildListData(): readonly ActRewardRow[] {
    return chargeGiftRows(this.code, claim => this.act<ChargeClaim>(claim));
  }
}

sampleArgs(ActChargeGiftView, () => {
  samplePrices();
  return sampleAct(EATYE.Act130, chargeGifts, {
    giftBuys: [[1, 2]],
    amount: 110,
    claimedTiers: [30],
  } satisfies ChargeGiftData);
});
