import { listOf } from '../../core/base/readJson';
import { TimeMgr } from '../../core/time/TimeMgr';
import { EATYE } from '../../data/EATYE';
import { GoodsState } from '../../data/GoodsState';
import { ActModule } from '../ActModule';
import type { ActRewardRow } from '../view/ActRewardStateItem';
import type { HostTaskData, LiveConfig } from './communityTask';

/** The tasks that can be done now. What can be claimed comes first, what was claimed last. */
export function liveRows(): ActRewardRow[] {
  const data = ActModule.Ins.getData<HostTaskData>(EATYE.Act339);
  if (!data) return [];
  const now = TimeMgr.Ins.serverTime();
  const rows = listOf(ActModule.Ins.getInfo<LiveConfig>(EATYE.Act339)?.config?.[0])
    .filter(([, , , , window]) => {
      const [from, to] = listOf(window);
      return now >= (from || 0) && now <= (to || Number.POSITIVE_INFINITY);
    })
    .map(([id, kind, [max], rewards, , , , desc]) => {
      const task = listOf(data.tasks).findLast(({ code, taskType }) => code === id && taskType === kind);
      const key = task?.key ?? 0;
      let status = key >= max ? GoodsState.CANGET : GoodsState.UNFINISHED;
      if (task?.received) status = GoodsState.RECEIVED;
      return { actId: EATYE.Act339, id, key, max, title: desc || '未找到任务描述', rewards, status };
    });
  return rows.sort((a, b) => a.status - b.status);
}
