import { comp, type NodeProps, node, type PrefabNode } from '../../engine/prefab';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { AvatarFrameComponent } from './AvatarFrameComponent';

/** For prefabs that show a player's frame: `avatarFrame('frame', { size: [110, 110] })`. */
export function avatarFrame(name: string, props: NodeProps = {}): PrefabNode {
  const { size = [110, 110] } = props;
  return node(
    name,
    { ...props, size },
    comp(AvatarFrameComponent),
    node('picture', { size }, comp(GameSprite, { type: 'sliced', sizeMode: 'custom' })),
    node('spine', { active: false, size }, comp(SpinePlayer)),
  );
}

export default avatarFrame('AvatarFrame');
