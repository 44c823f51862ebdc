import { node } from '../../engine/prefab';
import { valueBar } from '../../ui/prefabs/bars';
import { GOLD } from '../../ui/prefabs/colors';
import { fill } from '../../ui/prefabs/layouts';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';

export default node(
  'TaskPopLayer',
  { size: [720, 1280] },
  fill(),
  node(
    'tip',
    { size: [580, 138] },
    node('plate', { size: [580, 128] }, plate('ui/common/panel')),
    sprite('spi', { at: [-228, 0], size: [88, 88] }),
    outlined('titleLb', '', { at: [-164, 36], size: [420, 36], fontSize: 26, color: GOLD, ...left }),
    text('desc_lb', '', { at: [-164, 2], size: [420, 32], fontSize: 24, ...left }),
    valueBar('bar', { at: [46, -36], size: [420, 26], fill: 'green' }),
  ),
);
