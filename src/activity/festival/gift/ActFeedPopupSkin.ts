import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { ActFeedPopup } from './ActFeedPopup';
import { sampleFeast } from './sampleFeast';

/** That of the lantern festival. */
@RegisterClass('ActFeedPopupSkin')
export class ActFeedPopupSkin extends ActFeedPopup {}

sampleArgs(ActFeedPopupSkin, () => sampleFeast(EATYE.Act1018));
