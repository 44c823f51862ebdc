import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { GoodsState } from '../../../data/GoodsState';

export type ClaimDay = readonly [
  /** In `received`. */
  id: number,
  /** It can be claimed from then on, and by this number. */
  day: number,
  rewards?: readonly Thing[],
];

export interface ClaimDayData {
  curDay?: number;
  received?: readonly number[];
}

export interface DayClaim {
  /** The day. */
  code: number;
}

export function claimDayRows(days: readonly ClaimDay[], { curDay = 0, received }: ClaimDayData) {
  const claimed = listOf(received);
  const rows = days.map(([id, day, rewards = []]) => {
    const open = curDay >= day ? GoodsState.CANGET : GoodsState.UNFINISHED;
    const status = claimed.includes(id) ? GoodsState.RECEIVED : open;
    return { id: day, title: `第${day}天可领`, rewards, status, key: curDay, max: days.length };
  });
  return rows.sort((a, b) => a.status - b.status || a.id - b.id);
}
