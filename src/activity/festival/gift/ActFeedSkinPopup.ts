import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { ActFeedPopup } from './ActFeedPopup';
import { sampleFeast } from './sampleFeast';

/** That of the dragon boat festival. */
@RegisterClass('ActFeedSkinPopup')
export class ActFeedSkinPopup extends ActFeedPopup {}

sampleArgs(ActFeedSkinPopup, () => sampleFeast(EATYE.Act3018));
