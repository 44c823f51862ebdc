import { Layout } from '../../../engine/components/Layout';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { sprite } from '../../prefabs/pictures';
import { GameSprite } from '../../widgets/GameSprite';
import { StarBar } from './StarBar';

/** For prefabs with several rows of stars. The names of the stars begin with `star`, in each row with another one. */
export function starRow(name: string, props: NodeProps = {}, star = name): PrefabNode {
  const stars = [0, 1, 2, 3, 4].map(i => `${star}${i}`);
  return node(
    name,
    { size: [180, 44], ...props },
    comp(StarBar, { stars: stars.map(each => ref(each, GameSprite)), layoutNode: ref(name) }),
    comp(Layout, { type: 'horizontal', resizeMode: 'container', spacingX: -10 }),
    ...stars.map(each => sprite(each, { size: [44, 44] })),
  );
}

export default starRow('StarBar', {}, 'star');
