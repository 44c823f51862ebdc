import { comp, node } from '../../engine/prefab';
import { lineupCard } from '../../player/card/lineupCardPrefab';
import { button } from '../../ui/prefabs/buttons';
import { INK, MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { plate } from '../../ui/prefabs/pictures';
import { left, text } from '../../ui/prefabs/texts';
import { ImageRichText } from '../../ui/widgets/ImageRichText';

const WIDTH = 580;

export default popupFrame(
  'FriendPetMailPopup',
  '灵仆信件',
  [640, 860],
  node(
    'sheet',
    { at: [0, 360], size: [WIDTH, 270], anchor: [0.5, 1] },
    plate('ui/common/row_light'),
    text('lb_title', '', { at: [0, -38], size: [400, 40], fontSize: 30, color: INK }),
    node(
      'rt_content',
      { at: [0, -72], anchor: [0.5, 1], color: INK },
      comp(ImageRichText, { fontSize: 24, lineHeight: 36, maxWidth: WIDTH - 48 }),
    ),
  ),
  lineupCard('party', { at: [0, -70] }),
  text('lb_time', '', { ...left, at: [-WIDTH / 2 + 8, -242], fontSize: 22, color: MUTED }),
  text('lb_date', '', { at: [WIDTH / 2 - 8, -242], anchor: [1, 0.5], fontSize: 22, color: MUTED }),
  button('btn_replay', '回 放', { at: [-130, -340], color: 'blue' }),
  button('btn_del', '删 除', { at: [130, -340], color: 'red' }),
);
