import { RegisterClass } from '../../../core/base/RegisterClass';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { ActTaskListView } from '../../view/ActTaskListView';
import { chargeGiftRows } from './chargeGiftRows';
import type { ChargeClaim } from './charges';
import { sampleChargeGifts } from './sampleCharges';

/** Packs, and rewards for all that the player has paid. */
@RegisterClass('ActChargeGiftView')
export class ActChargeGiftView extends ActTaskListView {
  protected override buildListData(): readonly ActRewardRow[] {
    return chargeGiftRows(this.code, claim => this.act<ChargeClaim>(claim));
  }
}

sampleArgs(ActChargeGiftView, sampleChargeGifts);
