import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import type { ScoreData } from '../../../minigame/score/scoreData';
import { sampleArgs } from '../../../ui/view/samples';
import { sampleAct } from '../../view/sampleAct';
import { ActComboTapView } from './ActComboTapView';
import { sampleComboTap } from './sampleComboTap';

/** The tapping game of the lantern festival. */
@RegisterClass('ActComboTapViewSkin')
export class ActComboTapViewSkin extends ActComboTapView {}

sampleArgs(ActComboTapViewSkin, () => sampleAct(EATYE.Act6017, sampleComboTap, { count: 2 } satisfies ScoreData));
