import type { PrefabNode } from '../../engine/prefab';
import { successWindow } from '../../hero/obtain/successPrefab';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';

/** What a `ThingSuccessPopup` shows. */
export function thingSuccess(...args: Parameters<typeof successWindow>): PrefabNode {
  const window = successWindow(...args);
  window.children.push(itemIcon('thing', { at: [0, 140], scale: 2.2 }, { showNum: false, showLevel: false }));
  return window;
}
