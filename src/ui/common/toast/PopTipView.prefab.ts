import { SpriteFrame } from '../../../engine/assets/SpriteFrame';
import { Layout } from '../../../engine/components/Layout';
import { asset, comp, node } from '../../../engine/prefab';
import { PALE } from '../../prefabs/colors';
import { fill } from '../../prefabs/layouts';
import { sprite } from '../../prefabs/pictures';
import { outlined } from '../../prefabs/texts';
import { GameSprite } from '../../widgets/GameSprite';
import { ImageRichText } from '../../widgets/ImageRichText';

const WIDTH = 560;
/** The newest toast leaves the amounts to be read that a reward window shows at the same time. */
const ABOVE_REWARDS = 150;

/** A toast outlives the view, so it holds its background itself. */
const background = comp(GameSprite, {
  frame: asset(SpriteFrame, 'ui/common/panel'),
  type: 'sliced',
  sizeMode: 'custom',
});

export default node(
  'PopTipView',
  { size: [720, 1280] },
  fill(),
  node('overlay', { active: false, size: [720, 1280] }, fill()),
  node('root', { at: [0, ABOVE_REWARDS] }),
  node(
    'itemTemplate',
    { active: false, size: [WIDTH, 56] },
    node('bg', { size: [WIDTH, 56] }, background),
    node(
      'Text',
      { color: PALE },
      comp(ImageRichText, { fontSize: 28, lineHeight: 40, maxWidth: WIDTH - 60, horizontalAlign: 'center' }),
    ),
    node(
      'iconRow',
      { size: [0, 64] },
      comp(Layout, { type: 'horizontal', resizeMode: 'container', spacingX: 12 }),
      sprite('icon', { size: [60, 60] }),
      outlined('itemLabel', '', { fontSize: 28 }),
    ),
  ),
);
