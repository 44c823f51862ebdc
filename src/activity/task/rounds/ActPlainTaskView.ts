import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { ActTaskListView } from '../../view/ActTaskListView';
import { chainsOf, type TaskClaim, type TaskConfig, type TaskData } from './roundTasks';
import { sampleTaskAct } from './sampleTaskAct';
import { withClaim } from './withClaim';

/** Chains of tasks: each shows one at a time. */
@RegisterClass('ActPlainTaskView')
export class ActPlainTaskView extends ActTaskListView<TaskConfig, TaskData> {
  protected override buildListData(): readonly ActRewardRow[] {
    const { info, data } = this;
    const rows = info?.config && data ? chainsOf(info.config, data) : [];
    return withClaim(rows, code => this.act<TaskClaim>({ code }));
  }
}

sampleArgs(ActPlainTaskView, () => sampleTaskAct(EATYE.Act24));
