import { BagProxy } from '../BagProxy';
import type { ItemData } from '../item/ItemData';
import { ItemUseMode } from '../item/ItemUseMode';

/** What the pop-ups for using an item open with. */
export interface ItemUseArgs {
  itemInfo: ItemData;
  /** There is no room for what more of them would give; 0 is none at all. */
  limit?: number;
}

/** The player wants more than `limit`. */
export const LIMIT_TEXT = '一次不能使用更多了';

/** Asks the server. Out of a pack the player may have chosen the thing with the code `id`. */
export function useItem({ code, config }: ItemData, num: number, id?: number): void {
  if (config.useMode === ItemUseMode.Compose) BagProxy.Ins.compose({ code, num });
  else if (config.useMode === ItemUseMode.Direct) BagProxy.Ins.useProp({ code, num, id });
}
