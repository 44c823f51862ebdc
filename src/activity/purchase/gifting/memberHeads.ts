import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { layoutList } from '../../../ui/prefabs/lists';
import { plate, sprite } from '../../../ui/prefabs/pictures';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ActMemberHeadItem } from './ActMemberHeadItem';

/** A list of `ActMemberHeadItem`s side by side. */
export const memberHeads = (name: string, props: NodeProps = {}): PrefabNode =>
  layoutList(
    name,
    { size: [0, 56], ...props },
    { type: 'horizontal', spacingX: 6 },
    node(
      'member',
      { size: [56, 56] },
      plate('ui/common/shade'),
      comp(ActMemberHeadItem, { headImage: ref('headImage', GameSprite) }),
      sprite('headImage', { size: [50, 50] }),
    ),
  );
