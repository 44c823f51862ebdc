import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { toast } from '../../core/open/toast';
import { UIMgr } from '../../ui/view/UIMgr';
import { BagModule } from '../BagModule';
import { BagProxy } from '../BagProxy';
import type { ItemData } from '../item/ItemData';
import { ItemSubType } from '../item/ItemSubType';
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
export function useItem(item: ItemData, num: number, id?: number): void {
  const { code, config } = item;
  if (isConverter(item)) UIMgr.Ins.open('ItemConvertPopup', ViewLayerType.Window, item);
  else if (BagModule.Ins.hasSkinOf(item)) toast.show('已拥有该时装');
  else if (config.useMode === ItemUseMode.Compose) BagProxy.Ins.compose({ code, num });
  else if (config.useMode === ItemUseMode.Direct) BagProxy.Ins.useProp({ code, num, id });
}

/** It turns a weapon or a rune into another one. Which, the player says in a window of its own. */
export const isConverter = ({ config }: ItemData): boolean =>
  config.kind === ItemSubType.WeaponConvertItem || config.kind === ItemSubType.RuneConvertItem;
