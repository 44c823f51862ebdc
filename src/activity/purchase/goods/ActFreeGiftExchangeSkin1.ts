import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { ActFreeGiftExchangeView } from './ActFreeGiftExchangeView';
import { sampleExchange } from './sampleExchange';

/** The market of a festival. */
@RegisterClass('ActFreeGiftExchangeSkin1')
export class ActFreeGiftExchangeSkin1 extends ActFreeGiftExchangeView {}

sampleArgs(ActFreeGiftExchangeSkin1, () => sampleExchange(EATYE.Act122));
