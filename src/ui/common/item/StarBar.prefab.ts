import { Layout } from '../../../engine/components/Layout';
import { comp, node, ref } from '../../../engine/prefab';
import { sprite } from '../../prefabs/pictures';
import { GameSprite } from '../../widgets/GameSprite';
import { StarBar } from './StarBar';

const names = ['star0', 'star1', 'star2', 'star3', 'star4'];

export default node(
  'StarBar',
  { size: [180, 44] },
  comp(StarBar, { stars: names.map(name => ref(name, GameSprite)), layoutNode: ref('StarBar') }),
  comp(Layout, { type: 'horizontal', resizeMode: 'container', spacingX: -10 }),
  ...names.map(name => sprite(name, { size: [44, 44] })),
);
