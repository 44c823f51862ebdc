import { node, type PrefabNode } from '../../engine/prefab';
import { attrRow } from '../../ui/common/attr/attrPrefabs';
import { costButton } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { layoutList } from '../../ui/prefabs/lists';
import { picture } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { bottom, PANEL } from './bookPrefabs';

const step = (name: string, x: number, color?: string): PrefabNode =>
  panel(`${name}Field`, { at: [x, 0], size: [286, 76] }, text(name, '', { size: [262, 40], fontSize: 26, color }));

export default node(
  'CelestialBookRefinePanel',
  { size: PANEL },
  layoutList(
    'attrs',
    { at: [0, 150], size: [648, 0], anchor: [0.5, 1] },
    { type: 'grid', spacingX: 16, spacingY: 8 },
    attrRow('attr', { size: [316, 46], fontSize: 26 }),
  ),
  node(
    'preview',
    { at: [0, -28] },
    step('preDesc', -176),
    node('arrow', { scale: 0.8 }, picture('ui/common/arrow_right')),
    step('aftDesc', 176, GOLD),
  ),
  costButton('button', '升级', { ...bottom, color: 'green' }),
  text('maxLabel', '已精炼至最高等级', { at: bottom.at, fontSize: 30, color: GOLD }),
);
