import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { ActPassAddLevelPopup } from './ActPassAddLevelPopup';
import { samplePass } from './samplePass';

/** The same for the passes of contests. */
@RegisterClass('ActExchangePassAddLevelPopup')
export class ActExchangePassAddLevelPopup extends ActPassAddLevelPopup {}

sampleArgs(ActExchangePassAddLevelPopup, () => samplePass(EATYE.DuelBounty, true));
