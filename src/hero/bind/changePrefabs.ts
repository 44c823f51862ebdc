/*
 * Supplies the before-and-after picture of a hero and a popup built around it. `changePopup()`
 * stacks that picture, the star rise, a list of risen values and the caller's buttons in one
 * column. The node names "before", "after" and "rows" are what the popup classes look up.
 */
import { type Fields, node, type PrefabNode } from '../../engine/prefab';
import { riseRow } from '../../ui/common/attr/attrPrefabs';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { columnPopup } from '../../ui/prefabs/frames';
import { layoutList } from '../../ui/prefabs/lists';
import { picture } from '../../ui/prefabs/pictures';
import { starRise } from '../obtain/successPrefab';

/**
 * Defaults for both icons. The caller's fields are spread after them and win, as with `showLevel:
 * false` in the unbinding popup.
 */
const icon = { showNum: false, showName: true } as const;

/** The icons "before" and "after", with an arrow between them. */
export const heroChange = (fields: Fields<ItemIcon> = {}): PrefabNode =>
  node(
    'change',
    { size: [540, 180] },
    itemIcon('before', { at: [-140, 20], scale: 1.15 }, { ...icon, ...fields }),
    node('changeArrow', { at: [0, 20] }, picture('ui/common/arrow_right')),
    itemIcon('after', { at: [140, 20], scale: 1.15 }, { ...icon, ...fields }),
  );

/** The window of a `HeroChangePopup`, as high as what it holds. */
export const changePopup = (name: string, title: string, ...buttons: PrefabNode[]): PrefabNode =>
  columnPopup(
    name,
    title,
    { width: 620, spacing: 20 },
    heroChange(),
    starRise(),
    layoutList('rows', { size: [540, 0] }, { type: 'vertical', spacingY: 4 }, riseRow('row', { size: [540, 46] })),
    ...buttons,
  );
