import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { ActBulkExchangePopup } from './ActBulkExchangePopup';
import { sampleExchange } from './sampleExchange';
import { riverOffers } from './sampleOffers';

@RegisterClass('ActExchangeListPopup')
export class ActExchangeListPopup extends ActBulkExchangePopup {}

sampleArgs(ActExchangeListPopup, () => sampleExchange(EATYE.Act28, [...riverOffers]));
