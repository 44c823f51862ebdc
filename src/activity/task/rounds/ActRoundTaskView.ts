import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { ActTaskListView } from '../../view/ActTaskListView';
import { RoundTaskWindow } from './RoundTaskWindow';
import { sampleTaskAct } from './sampleTaskAct';

@RegisterClass('ActRoundTaskView')
export class ActRoundTaskView extends RoundTaskWindow(ActTaskListView) {}

sampleArgs(ActRoundTaskView, () => sampleTaskAct(EATYE.Act40));
