import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { GOLD } from '../../ui/prefabs/colors';
import { picture, plate } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { VipLevelItem } from './VipLevelItem';

const SIZE = [184, 80] as const;

/** A `VipLevelItem`, for the cells of a list. */
export const vipLevelTab = (name: string): PrefabNode =>
  node(
    name,
    { size: SIZE },
    comp(VipLevelItem, {
      touchable: true,
      normalBg: ref('normalBg'),
      selectedBg: ref('selectedBg'),
      title: ref('levelTitle', GameLabel),
      lock: ref('levelLock'),
      levelNum: ref('levelNum', GameLabel),
    }),
    node('normalBg', { size: SIZE }, plate('ui/common/row')),
    node('selectedBg', { size: SIZE, active: false }, plate('ui/common/row_selected')),
    outlined('levelNum', '', { at: [-56, 0], size: [48, 44], fontSize: 36, color: GOLD }),
    outlined('levelTitle', '', { at: [18, 0], size: [92, 36], fontSize: 26 }),
    node('levelLock', { active: false, at: [70, -16], scale: 0.5 }, picture('ui/common/lock')),
  );
