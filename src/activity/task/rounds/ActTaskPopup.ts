import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { ActRoundListPanel } from '../../view/ActRoundListPanel';
import { RoundTaskWindow } from './RoundTaskWindow';
import { sampleTaskAct } from './sampleTaskAct';

@RegisterClass('ActTaskPopup')
export class ActTaskPopup extends RoundTaskWindow(ActRoundListPanel) {}

sampleArgs(ActTaskPopup, () => sampleTaskAct(EATYE.Act20));
