import { node, type PrefabNode } from '../../../engine/prefab';
import { itemGrid } from '../../../ui/common/item/itemPrefabs';
import { button } from '../../../ui/prefabs/buttons';
import { columnPopup, panel } from '../../../ui/prefabs/frames';
import { column } from '../../../ui/prefabs/layouts';

export const SCENE = [600, 340] as const;

/** Of a `OnePackPopup`: a scene that praises the pack, what is in it, and its price. */
export const packOffer = (name: string, title: string, ...scene: PrefabNode[]): PrefabNode =>
  columnPopup(
    name,
    title,
    { width: 656, spacing: 16 },
    node('scene', { size: SCENE }, ...scene),
    panel('things', { size: [600, 0] }, column(0, 20), itemGrid('rewards')),
    button('btn_buy', '', { size: [280, 80], fontSize: 32 }),
  );
