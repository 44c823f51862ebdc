import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { CostItemIcon } from '../../../ui/common/cost/CostItemIcon';
import { costIcon } from '../../../ui/common/cost/costPrefabs';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { plate } from '../../../ui/prefabs/pictures';
import { ActCostItemCell } from './ActCostItemCell';

/** An `ActCostItemCell`. */
export const costItemCell = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [126, 190], ...props },
    comp(ActCostItemCell, {
      icon: ref(`${name}Icon`, ItemIcon),
      costWidget: ref(`${name}Cost`, CostItemIcon),
      chosen: ref(`${name}Chosen`),
    }),
    itemIcon(`${name}Icon`, { at: [0, 34] }, { showName: true }),
    node(`${name}Chosen`, { at: [0, 34], size: [122, 122], active: false }, plate('ui/common/chosen')),
    costIcon(`${name}Cost`, { at: [0, -72], scale: 0.85 }),
  );
