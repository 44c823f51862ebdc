import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ToyWearCell } from './ToyWearCell';

export const toyWearCell = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [130, 160], ...props },
    comp(ToyWearCell, { icon: ref(`${name}Icon`, ItemIcon), wearer: ref(`${name}Wearer`, GameLabel) }),
    itemIcon(`${name}Icon`, { at: [0, 20] }, { touchEnabled: false }),
    text(`${name}Wearer`, '', { at: [0, -58], size: [126, 30], fontSize: 22 }),
  );
