import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { FestivalHub } from './FestivalHub';
import { sampleHub } from './sampleHub';

/** 中秋佳节 */
@RegisterClass('ActMidAutumnHubView')
export class ActMidAutumnHubView extends FestivalHub {
  override code: number = EATYE.Act19;
}

sampleArgs(ActMidAutumnHubView, () => sampleHub(EATYE.Act19));
