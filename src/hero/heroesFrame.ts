import { node, type PrefabNode, ref } from '../engine/prefab';
import { classTabs } from '../ui/common/tab/classTabsPrefab';
import { MUTED } from '../ui/prefabs/colors';
import { windowFrame } from '../ui/prefabs/frames';
import { fill } from '../ui/prefabs/layouts';
import { scrollList } from '../ui/prefabs/lists';
import { text } from '../ui/prefabs/texts';

/** Of a cell. */
export const HERO_CELL = [162, 206] as const;

/** A window with "heroes" to look through, all or those of one of the "classes". `emptyTip` shows when there are none. */
export function heroesFrame(
  name: string,
  title: string,
  { emptyTip, itemClassName }: { emptyTip: string; itemClassName: string },
  cell: PrefabNode,
): PrefabNode {
  const heroes = scrollList(
    'heroes',
    { size: [664, 950] },
    { type: 'grid', spacingX: 4, spacingY: 10, paddingTop: 10 },
    cell,
    { itemClassName, emptyTip: ref('emptyTip') },
  );
  heroes.components.push(fill()); // higher screens show more of them
  return windowFrame(
    name,
    title,
    node('tabs', { size: [636, 84] }, fill({ top: 106 }), classTabs('classes')),
    node(
      'field',
      { size: [664, 950] },
      fill({ top: 200, bottom: 112 }),
      heroes,
      text('emptyTip', emptyTip, { fontSize: 26, color: MUTED }),
    ),
  );
}
