import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { ActRuneSwapView } from './ActRuneSwapView';
import { sampleDragonSwap } from './sampleRuneSwap';
import { sampleSwapArgs } from './sampleSwapArgs';

/** That of the dragon boat festival. */
@RegisterClass('ActRuneSwapViewSkin')
export class ActRuneSwapViewSkin extends ActRuneSwapView {}

sampleArgs(ActRuneSwapViewSkin, () => sampleSwapArgs(EATYE.Act3338, sampleDragonSwap));
