import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { costList } from '../../../ui/common/cost/costPrefabs';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { costButton, iconButton } from '../../../ui/prefabs/buttons';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { RuneSocket } from './RuneSocket';

/** A `RuneSocket`. */
export const runeSocket = (name: string, props: NodeProps): PrefabNode =>
  node(
    name,
    { size: [200, 200], ...props },
    comp(ScaleButton),
    comp(RuneSocket, {
      icon: ref(`${name}Icon`, ItemIcon),
      add: ref(`${name}Add`),
      caption: ref(`${name}Name`, GameLabel),
    }),
    node(`${name}Ground`, { at: [0, 20], size: [150, 150] }, plate('ui/common/cell_empty')),
    node(`${name}Add`, { at: [0, 20], scale: 1.2 }, picture('ui/common/btn_add')),
    itemIcon(`${name}Icon`, { at: [0, 20], scale: 1.2 }, { showNum: false }),
    node(`${name}Plate`, { at: [0, -80], size: [190, 38] }, plate('ui/common/shade')),
    outlined(`${name}Name`, '', { at: [0, -80], size: [180, 34], fontSize: 24 }),
  );

/** At the foot of the windows: what the player has for it, the button with its price, and the rules. */
export const swapFoot = (y: number): PrefabNode[] => [
  costList('owned', { at: [0, y + 78] }),
  costButton('swapBtn', '置 换', { at: [0, y], size: [240, 96], fontSize: 28 }),
  iconButton('helpBtn', 'ui/common/btn_help', { at: [290, y] }),
];
