import { comp, node, ref } from '../../../engine/prefab';
import { GOLD, PALE } from '../../prefabs/colors';
import { titleBar, windowGround } from '../../prefabs/frames';
import { fill } from '../../prefabs/layouts';
import { scrollColumn } from '../../prefabs/lists';
import { plate, sprite } from '../../prefabs/pictures';
import { outlined } from '../../prefabs/texts';
import { GameLabel } from '../../widgets/GameLabel';
import { GameSprite } from '../../widgets/GameSprite';
import { ScaleButton } from '../../widgets/ScaleButton';
import { EntryCell } from './EntryCell';

const card = node(
  'card',
  { size: [650, 270] },
  plate('ui/common/panel'),
  comp(ScaleButton),
  comp(EntryCell, {
    picture: ref('picture', GameSprite),
    name_lb: ref('name_lb', GameLabel),
    tip1_lb: ref('tip1_lb', GameLabel),
    tip2_lb: ref('tip2_lb', GameLabel),
  }),
  sprite('picture', { size: [638, 258] }),
  node('heidi_1', { at: [0, -88], size: [612, 56] }, plate('ui/common/shade')),
  outlined('name_lb', '', { at: [-296, 92], anchor: [0, 0.5], fontSize: 40, color: GOLD }),
  outlined('tip1_lb', '', {
    at: [-292, -88],
    size: [330, 32],
    anchor: [0, 0.5],
    fontSize: 24,
    color: PALE,
    horizontalAlign: 'left',
  }),
  outlined('tip2_lb', '', {
    at: [292, -88],
    size: [240, 32],
    anchor: [1, 0.5],
    fontSize: 24,
    color: PALE,
    horizontalAlign: 'right',
  }),
);

export default node(
  'EntryListPanel',
  { size: [720, 1280] },
  fill(),
  ...windowGround,
  node('top', { size: [420, 76] }, fill({ top: 18, centerX: 0 }), titleBar('')),
  scrollColumn('entries', { at: [0, 10], size: [660, 1010], spacing: 14 }, card),
);
