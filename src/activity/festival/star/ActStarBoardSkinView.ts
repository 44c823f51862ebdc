import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { ActStarBoardView } from './ActStarBoardView';
import { sampleStarBoardArgs } from './sampleStarBoardArgs';

/** That of the dragon boat festival. */
@RegisterClass('ActStarBoardSkinView')
export class ActStarBoardSkinView extends ActStarBoardView {}

sampleArgs(ActStarBoardSkinView, () => sampleStarBoardArgs(EATYE.Act1361));
