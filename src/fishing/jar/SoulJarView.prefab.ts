import { comp, node } from '../../engine/prefab';
import { sideButton } from '../../ui/prefabs/buttons';
import { GOLD, PALE } from '../../ui/prefabs/colors';
import { sceneFrame } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { outlined } from '../../ui/prefabs/texts';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { SpiritSpineComponent } from '../SpiritSpineComponent';

/** Of a spirit in its natural size. It stands on its node. */
const SPIRIT = 200;

export default sceneFrame(
  'SoulJarView',
  '封魂罐',
  'ui/bg/deep_water',
  node(
    'nodeBox',
    { size: [720, 900], anchor: [0, 0] },
    fill({ left: 0, right: 0, top: 320, bottom: 170 }),
    node(
      'swimmer',
      { active: false, size: [SPIRIT, SPIRIT], scale: 0.8 },
      comp(SpinePlayer),
      comp(SpiritSpineComponent),
    ),
  ),
  outlined('emptyTip', '罐中空空，去忘川引一只精怪吧', { fontSize: 26, color: PALE }),
  node('levelPlace', { size: [200, 44] }, fill({ top: 130 }), outlined('jarLevel', '', { fontSize: 32, color: GOLD })),
  node(
    'jarButtons',
    { size: [220, 100] },
    fill({ bottom: 24 }),
    sideButton('bag', '精魄背包', 'icon/bag_purple', { at: [200, 0] }),
    sideButton('up', '升级', 'icon/sealed_jar_purple', { at: [300, 0] }),
  ),
);
