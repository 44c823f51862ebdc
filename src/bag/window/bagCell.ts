import { Prefab } from '../../engine/assets/Prefab';
import { asset, comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { iconParts } from '../../ui/common/item/ItemIcon.prefab';
import { picture, plate } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { BagItemIcon } from './BagItemIcon';

/** A `BagItemIcon`. */
export const bagCell = (name: string): PrefabNode =>
  node(
    name,
    { size: [126, 152] },
    comp(BagItemIcon, {
      starPrefab: asset(Prefab, 'StarBar'),
      chosen: ref('chosen'),
      worn: ref('worn'),
      red: ref('red'),
    }),
    node(
      'body',
      { at: [0, 17] },
      ...iconParts(),
      node('chosen', { size: [122, 122], active: false }, plate('ui/common/chosen')),
      outlined('worn', '穿戴中', { at: [0, 4], fontSize: 22, active: false }),
      node('red', { at: [48, 48], active: false }, picture('ui/common/red_dot')),
    ),
  );
