import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { ActTaskListView } from '../../view/ActTaskListView';
import { sampleAct } from '../../view/sampleAct';
import { type CollectClaim, type CollectData, type CollectGoal, collectRows } from './collection';
import { sampleCollection } from './sampleTasks';
import { withClaim } from './withClaim';

/** Rewards for the heroes and things that the player has. */
@RegisterClass('ActCollectTaskView')
export class ActCollectTaskView extends ActTaskListView<readonly CollectGoal[], CollectData> {
  protected override buildListData(): readonly ActRewardRow[] {
    const { info, data } = this;
    const rows = info?.config && data ? collectRows(info.config, data) : [];
    return withClaim(rows, id => this.act<CollectClaim>({ id }));
  }
}

sampleArgs(ActCollectTaskView, () => {
  const heroCounts = [[[0, 2]], [[0, 0, 0, 0, 0, 1]]];
  return sampleAct(EATYE.Act11, sampleCollection, { received: [1], heroCounts } satisfies CollectData);
});
