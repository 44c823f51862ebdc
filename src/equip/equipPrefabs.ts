import { comp, node, type PrefabNode, ref } from '../engine/prefab';
import { HeroAttrItemComponent } from '../ui/common/attr/HeroAttrItemComponent';
import { GOLD } from '../ui/prefabs/colors';
import { left, right, text } from '../ui/prefabs/texts';
import { GameLabel } from '../ui/widgets/GameLabel';

const HEIGHT = 38;

/** The cell of a list of attributes without icons: the name on the left, the number on the right. */
export function plainAttr(name: string, width: number): PrefabNode {
  const label = { size: [width / 2, HEIGHT], fontSize: 25 } as const;
  return node(
    name,
    { size: [width, HEIGHT] },
    comp(HeroAttrItemComponent, {
      nameLabel: ref(`${name}Name`, GameLabel),
      valueLabel: ref(`${name}Value`, GameLabel),
    }),
    text(`${name}Name`, '', { at: [-width / 2, 0], ...label, ...left }),
    text(`${name}Value`, '', { at: [width / 2, 0], ...label, ...right, color: GOLD }),
  );
}
