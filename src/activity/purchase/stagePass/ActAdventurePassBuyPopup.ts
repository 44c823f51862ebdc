import { RegisterClass } from '../../../core/base/RegisterClass';
import { sampleArgs } from '../../../ui/view/samples';
import { PassOfferPopup } from '../pass/PassOfferPopup';
import { sampleAdventurePass } from './sampleStagePass';

/** Sells the pass of the adventure. */
@RegisterClass('ActAdventurePassBuyPopup')
export class ActAdventurePassBuyPopup extends PassOfferPopup {}

sampleArgs(ActAdventurePassBuyPopup, sampleAdventurePass);
