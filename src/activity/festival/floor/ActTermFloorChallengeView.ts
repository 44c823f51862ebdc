import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { sampleAct } from '../../view/sampleAct';
import { ActFloorChallengeView } from './ActFloorChallengeView';
import type { TermFloorData } from './floors';
import { sampleFloors } from './sampleFloors';

/** The challenge at the beginning of a school term. */
@RegisterClass('ActTermFloorChallengeView')
export class ActTermFloorChallengeView extends ActFloorChallengeView {}

sampleArgs(ActTermFloorChallengeView, () =>
  sampleAct(EATYE.Act10027, sampleFloors[10027], { curLayer: 13 } satisfies TermFloorData),
);
