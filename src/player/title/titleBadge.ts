import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { CodeIconComponent } from '../../ui/common/scene/CodeIconComponent';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

/** For prefabs that show a title, 264 × 84 large: `titleBadge('title', { scale: 0.6 })`. It's a `CodeIconComponent`. */
export const titleBadge = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [264, 84], ...props },
    comp(CodeIconComponent, { icon: ref(`${name}Icon`, GameSprite), spine: ref(`${name}Spine`, SpinePlayer) }),
    node(`${name}Icon`, comp(GameSprite)),
    node(`${name}Spine`, { active: false }, comp(SpinePlayer)),
  );
