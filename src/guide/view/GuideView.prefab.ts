import { ResPath } from '../../core/res/ResPath';
import { Graphics } from '../../engine/components/Graphics';
import { InputBlocker } from '../../engine/components/InputBlocker';
import { comp, node, type PrefabNode } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { INK } from '../../ui/prefabs/colors';
import { fill } from '../../ui/prefabs/layouts';
import { picture, plate } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

const dark = (name: string): PrefabNode => node(name, { opacity: 140 }, plate('ui/common/black'));

/** The box has its middle where the step wants it. */
const TIP = [520, 136] as const;

export default node(
  'GuideView',
  { size: [720, 1280] },
  fill(),
  node(
    'touchLayer',
    { size: [720, 1280] },
    fill(),
    comp(InputBlocker),
    node(
      'shell',
      { active: false },
      dark('darkLeft'),
      dark('darkRight'),
      dark('darkAbove'),
      dark('darkBelow'),
      node('rim', plate('ui/common/select_frame')),
    ),
    node('hintRing', { active: false, scale: 0.8 }, comp(SpinePlayer, { source: ResPath.effectPath('burst_gold') })),
    node('arrivalRing', { active: false }, picture('ui/guide/target_ring')),
    node(
      'tips1',
      node('tipPlate', { size: TIP }, plate('ui/common/panel_light')),
      node('portrait', { at: [-192, 0] }, picture('ui/guide/head_1001')),
      text('lb_tip1', '', {
        at: [62, 0],
        size: [356, 40],
        fontSize: 26,
        lineHeight: 36,
        color: INK,
        overflow: 'resizeHeight',
        horizontalAlign: 'left',
      }),
    ),
    node('hand', { active: false, anchor: [0.4, 1] }, picture('ui/guide/pointing_hand')),
    node(
      'corner',
      { size: [160, 64] },
      fill({ top: 330, right: 16 }),
      button('skipBtn', '跳过>>', { active: false, size: [160, 64], color: 'grey', fontSize: 26 }),
    ),
    node('drawing', comp(Graphics, { lineWidth: 3 })),
  ),
);
