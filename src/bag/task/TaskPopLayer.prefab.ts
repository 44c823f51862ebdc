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
  // beside it the player's head stays free
  node(
    'tip',
    { size: [470, 118] },
    node('plate', { size: [470, 110] }, plate('ui/common/panel')),
    sprite('spi', { at: [-184, 0], size: [76, 76] }),
    outlined('titleLb', '', { at: [-134, 32], size: [350, 32], fontSize: 24, color: GOLD, ...left }),
    text('desc_lb', '', { at: [-134, 2], size: [350, 28], fontSize: 22, ...left }),
    valueBar('bar', { at: [41, -31], size: [350, 24], fill: 'green' }),
  ),
);
