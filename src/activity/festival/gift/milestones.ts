import type { Thing } from '../../../bag/item/ItemTable';
import { GoodsState } from '../../../data/GoodsState';

export type Milestone = readonly [id: number, need: number, rewards: readonly Thing[]];

export function milestoneState([id, need]: Milestone, count: number, isClaimed: (id: number) => boolean): GoodsState {
  if (isClaimed(id)) return GoodsState.RECEIVED;
  return count >= need ? GoodsState.CANGET : GoodsState.UNFINISHED;
}
