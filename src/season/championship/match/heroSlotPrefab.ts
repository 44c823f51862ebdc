import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { layoutList } from '../../../ui/prefabs/lists';
import { plate } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { HighPVPHeroItem } from './HighPVPHeroItem';

const SIZE = [150, 150] as const;

/** A list of `HeroSlot`s, each of which knows its place: `facing` or `inRows`. */
export const heroSlots = (name: string, props: NodeProps): PrefabNode =>
  layoutList(
    name,
    props,
    { resizeMode: 'none' },
    node(
      `${name}Slot`,
      { size: SIZE },
      comp(HighPVPHeroItem, { icon: ref(`${name}Icon`, ItemIcon), cover: ref(`${name}Cover`) }),
      node(`${name}Ground`, { size: SIZE }, plate('ui/common/cell_empty')),
      itemIcon(`${name}Icon`, { scale: SIZE[0] / 110 }, { showNum: false, showLevel: false }),
      outlined(`${name}Cover`, '?', { fontSize: 90 }),
    ),
  );
