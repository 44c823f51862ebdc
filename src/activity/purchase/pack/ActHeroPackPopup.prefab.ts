import { RichText } from '../../../engine/components/RichText';
import { comp, node } from '../../../engine/prefab';
import { heroModel } from '../../../hero/model/heroModelPrefab';
import { PALE } from '../../../ui/prefabs/colors';
import { popupFrame } from '../../../ui/prefabs/frames';
import { sprite } from '../../../ui/prefabs/pictures';
import { spine } from '../../../ui/prefabs/spine';
import { outline } from '../../../ui/prefabs/texts';
import { packPages } from './packNodes';

export default popupFrame(
  'ActHeroPackPopup',
  '专属礼包',
  [680, 820],
  node('scene', { at: [0, 216] }, sprite('bg', { size: [624, 264] })),
  heroModel('hero', { at: [-190, 96], scale: 1.1 }),
  spine('chest', 'chest_gold', { at: [-190, 110] }, 'daiji'),
  node(
    'tip',
    { at: [90, 216], size: [360, 160], color: PALE },
    comp(RichText, { fontSize: 32, lineHeight: 48, maxWidth: 360, horizontalAlign: 'center' }),
    outline(),
  ),
  packPages({ at: [0, -150] }),
);
