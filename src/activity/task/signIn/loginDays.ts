import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { GoodsState } from '../../../data/GoodsState';

/** Only the first reward is shown. */
export type LoginDay = readonly [id: number, needs: number, rewards: readonly Thing[]];

export interface LoginDaysData {
  /** On how many days the player has logged in. */
  curDay?: number;
  /** Ids of rows. */
  received?: readonly number[];
}

export interface LoginDayClaim {
  /** The row's id. */
  code: number;
}

export function loginDayState([id, needs]: LoginDay, { curDay = 0, received }: LoginDaysData): GoodsState {
  if (listOf(received).includes(id)) return GoodsState.RECEIVED;
  return curDay >= needs ? GoodsState.CANGET : GoodsState.UNFINISHED;
}
