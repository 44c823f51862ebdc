/*
 * Derives the choice cell from the formation's pick cell: the item component is swapped for the
 * given class, with its fields kept, and a selection plate is added for it to switch.
 */
import { HeroPickItem } from '../../battle/formation/pick/HeroPickItem';
import { heroPickCell } from '../../battle/formation/pick/heroPickCellPrefab';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import type { Class } from '../../engine/registry';
import { plate } from '../../ui/prefabs/pictures';
import { HeroChoiceItem } from './HeroChoiceItem';

/** A `HeroChoiceItem`. */
export function heroChoiceCell(type: Class<HeroChoiceItem> = HeroChoiceItem): PrefabNode {
  // Spread into a new node below. The name "chosen" there must match the `ref`.
  const cell = heroPickCell();
  return {
    ...cell,
    components: cell.components.map(part =>
      part.cls === HeroPickItem ? comp(type, { ...part.fields, chosenMark: ref('chosen') }) : part,
    ),
    children: [...cell.children, node('chosen', { at: [0, 20], size: [126, 126] }, plate('ui/common/selection'))],
  };
}
