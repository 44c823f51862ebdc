import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { sampleAct } from '../../view/sampleAct';
import { ActFloorChallengeView } from './ActFloorChallengeView';
import type { FloorData } from './floors';
import { sampleFloors } from './sampleFloors';

/** The challenge at New Year, when its beast comes down from the mountains. */
@RegisterClass('ActFloorChallengeBeastView')
export class ActFloorChallengeBeastView extends ActFloorChallengeView {}

sampleArgs(ActFloorChallengeBeastView, () =>
  sampleAct(EATYE.Act8027, sampleFloors[8027], { floorsDone: 4 } satisfies FloorData),
);
