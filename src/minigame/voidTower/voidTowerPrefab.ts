import { Mask } from '../../engine/components/Mask';
import { comp, type NodeProps, node, type PrefabComponent, type PrefabNode, ref } from '../../engine/prefab';
import { itemGrid } from '../../ui/common/item/itemPrefabs';
import { PALE } from '../../ui/prefabs/colors';
import { landscape } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { VoidTowerLayerItem } from './VoidTowerLayerItem';

/** Of a layer. They stand one on the other, as `MiniGameStageTable` places them. */
const STOREY = [346, 155] as const;

const layer = node(
  'layer',
  { size: STOREY, active: false },
  comp(ScaleButton),
  comp(VoidTowerLayerItem, {
    icon: ref('storey', GameSprite),
    lb_name: ref('lb_name', GameLabel),
    lock: ref('lock'),
  }),
  sprite('storey', { size: STOREY }),
  outlined('lb_name', '', { at: [0, -22], fontSize: 36 }),
  node('lock', { at: [76, -22], scale: 0.7 }, picture('ui/common/lock')),
);

/** For a `VoidTowerMap`. `tabs` is where its chapters stand, from its upper edge. */
export const voidTowerMap = (props: NodeProps & { tabs: number }, ...parts: PrefabComponent[]): PrefabNode => {
  const { tabs, ...place } = props;
  return node(
    'map',
    { ...place },
    comp(Mask),
    ...parts,
    landscape('scenery'),
    node('plinth', { at: [0, -494], size: STOREY }, picture('ui/tower/plinth_purple')),
    node('layers', { at: [0, -30] }, layer),
    node('chapters', { size: [0, 72] }, fill({ top: tabs, centerX: 0 }), tabBar('tabBar', { tab: [200, 68] })),
    node(
      'bubble',
      { at: [0, 0], active: false },
      node(
        'gifts',
        { at: [232, 0], size: [188, 132] },
        plate('ui/common/panel'),
        text('giftTitle', '通关奖励', { at: [0, 46], fontSize: 22, color: PALE }),
        itemGrid('rewards', { at: [0, -14], scale: 0.7 }),
      ),
    ),
  );
};
