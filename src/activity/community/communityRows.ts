import type { TaskCondition } from '../../bag/task/TaskEnum';
import { listOf } from '../../core/base/readJson';
import { EATYE } from '../../data/EATYE';
import { ActModule } from '../ActModule';
import { communityTaskState } from '../duties/communityTasks';
import type { ActRewardRow } from '../view/ActRewardStateItem';
import type { CommunityConfig, HostTaskData } from './communityTask';

/** The tasks of some kinds, as they are configured; none until the player's data is there too. */
export function communityRows(isMeant: (kind: TaskCondition) => boolean): ActRewardRow[] {
  const info = ActModule.Ins.getInfo<CommunityConfig>(EATYE.Act335);
  const data = ActModule.Ins.getData<HostTaskData>(EATYE.Act335);
  if (!info || !data) return [];
  const tasks = listOf(data.tasks);
  return listOf(info.config?.[1])
    .filter(([, , , kind]) => isMeant(kind))
    .map(task => {
      const [id, [max], rewards, kind, title] = task;
      const key = tasks.findLast(({ taskType }) => taskType === kind)?.key ?? 0;
      return { actId: EATYE.Act335, id, key, max, title, rewards, status: communityTaskState(task, tasks) };
    });
}
