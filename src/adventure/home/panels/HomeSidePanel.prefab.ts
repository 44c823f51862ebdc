import { SpriteFrame } from '../../../engine/assets/SpriteFrame';
import { Layout } from '../../../engine/components/Layout';
import { asset, comp, node } from '../../../engine/prefab';
import { fill } from '../../../ui/prefabs/layouts';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';

const WIDTH = 187;
/** Where the heroes fight. The buttons there, above and below stay within reach. */
const FIELD = { left: 0, right: 0, top: 320, bottom: 314 };

export default node(
  'HomeSidePanel',
  { size: [720, 1280] },
  fill(),
  node(
    'beside',
    { active: false, size: [720, 646], touchThrough: true },
    fill(FIELD),
    comp(ScaleButton, { Scale: 1, pressSound: '' }),
  ),
  node(
    'edge',
    { at: [-360, -10] },
    node(
      'sideBox',
      { at: [-WIDTH, 0] },
      node(
        'sidePlate',
        { size: [WIDTH, 0], anchor: [0, 1] },
        comp(Layout, { type: 'vertical', resizeMode: 'container', paddingTop: 14, paddingBottom: 14 }),
        plate('ui/common/panel'),
        node(
          'LEFT',
          { at: [WIDTH / 2, 0], size: [176, 0] },
          comp(Layout, { type: 'grid', resizeMode: 'container', spacingY: 4 }),
        ),
      ),
      node(
        'foldBtn',
        { at: [WIDTH + 18, -70], size: [44, 92] },
        plate('ui/common/panel'),
        comp(ScaleButton),
        node('sideArrow', { scale: [-1, 1] }, picture('ui/common/arrow_left')),
        node(
          'sideDot',
          { at: [14, 36], scale: 0.8 },
          comp(GameSprite, { frame: asset(SpriteFrame, 'ui/common/red_dot') }),
        ),
      ),
    ),
  ),
);
