import { RegisterClass } from '../../../core/base/RegisterClass';
import { sampleArgs } from '../../../ui/view/samples';
import { PassOfferPopup } from '../pass/PassOfferPopup';
import { sampleHonorPass } from './sampleStagePass';

/** Sells the honour pass. */
@RegisterClass('ActHonorPassBuyPopup')
export class ActHonorPassBuyPopup extends PassOfferPopup {
  protected override get headline(): string {
    return '高级密令';
  }
}

sampleArgs(ActHonorPassBuyPopup, sampleHonorPass);
