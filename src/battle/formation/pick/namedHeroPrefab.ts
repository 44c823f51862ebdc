import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { outlined } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { NamedHero } from './NamedHero';

/** A `NamedHero`. */
export const namedHero = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    props,
    comp(NamedHero, { icon: ref(`${name}Icon`, ItemIcon), label: ref(`${name}Name`, GameLabel) }),
    itemIcon(`${name}Icon`, {}, { showNum: false }),
    outlined(`${name}Name`, '', { at: [0, -80], size: [220, 36], fontSize: 26 }),
  );
