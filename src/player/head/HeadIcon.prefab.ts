import { comp, type Fields, type NodeProps, node, type PrefabNode } from '../../engine/prefab';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { avatarFrame } from '../frame/AvatarFrame.prefab';
import { HeadIconComponent } from './HeadIconComponent';

/**
 * For prefabs that show players: `headIcon('head', { at: [-220, 0] })`, best in its own size of 110 × 110 or scaled.
 * Further parts have the names that `HeadIconComponent` knows, such as `text('playerName')`.
 */
export const headIcon = (
  name: string,
  props: NodeProps = {},
  fields: Fields<HeadIconComponent> = {},
  ...more: PrefabNode[]
): PrefabNode =>
  node(
    name,
    { size: [110, 110], ...props },
    comp(HeadIconComponent, fields),
    comp(ScaleButton),
    sprite('avatar', { size: [96, 96] }),
    avatarFrame('frameCode'),
    node(
      'levelPlate',
      { at: [32, -40], size: [46, 28] },
      plate('ui/common/shade'),
      outlined('level', '', { size: [42, 26], fontSize: 20 }),
    ),
    ...more,
  );

export default headIcon('HeadIcon');
