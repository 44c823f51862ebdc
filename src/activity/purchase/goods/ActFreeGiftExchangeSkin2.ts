import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { ActFreeGiftExchangeView } from './ActFreeGiftExchangeView';
import { sampleExchange } from './sampleExchange';

/** The same at night. */
@RegisterClass('ActFreeGiftExchangeSkin2')
export class ActFreeGiftExchangeSkin2 extends ActFreeGiftExchangeView {}

sampleArgs(ActFreeGiftExchangeSkin2, () => sampleExchange(EATYE.Act29));
