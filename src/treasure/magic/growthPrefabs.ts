import { type NodeProps, node, type PrefabNode } from '../../engine/prefab';
import { IconClickType } from '../../net/entity/IconClickType';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { picture } from '../../ui/prefabs/pictures';

/** What each tab of `MagicGrowthView` fills. */
export const GROWTH = [640, 948] as const;

/** The weapon in the glow of the forge; a tap tells everything about it. Texts stand best on the left. */
export const weaponStage = (props: NodeProps, ...parts: PrefabNode[]): PrefabNode =>
  node(
    'stage',
    { at: [0, 358], size: [640, 220] },
    picture('ui/magic/banner_fire'),
    itemIcon(
      'weapon',
      { scale: 1.5, ...props },
      { touchEnabled: true, clickType: IconClickType.NoOperate, showNum: false },
    ),
    ...parts,
  );
