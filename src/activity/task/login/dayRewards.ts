import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { GoodsState } from '../../../data/GoodsState';
import type { ActTask } from '../ActTask';

/** The code of its task, on how many days the player has to log in, and what that gives. */
export type DayReward = readonly [code: number, needs: readonly [day: number], rewards: readonly Thing[]];

export type DayConfig = readonly [reserved: unknown, days?: readonly DayReward[]];

export interface DayData {
  tasks?: readonly ActTask[];
}

/** 0 claims every day that is due. */
export interface DayClaim {
  code: 0;
}

export function dayState([code, [day]]: DayReward, data?: DayData): GoodsState {
  const task = listOf(data?.tasks).find(task => task.code === code);
  if (task?.received) return GoodsState.RECEIVED;
  return task && task.key >= day ? GoodsState.CANGET : GoodsState.UNFINISHED;
}
