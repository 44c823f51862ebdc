import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { sprite } from '../../ui/prefabs/pictures';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { WearerHead } from './WearerHead';

/** For prefabs that show what heroes wear: `wearerHead('wearer', { at: [220, 0] })`. */
export const wearerHead = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [76, 76], active: false, ...props },
    comp(WearerHead, { frame: ref(`${name}Frame`, GameSprite), icon: ref(`${name}Icon`, GameSprite) }),
    sprite(`${name}Frame`, { size: [76, 76] }),
    sprite(`${name}Icon`, { size: [62, 62] }),
  );
