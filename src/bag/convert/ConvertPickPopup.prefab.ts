import { RichText } from '../../engine/components/RichText';
import { comp, node, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { button } from '../../ui/prefabs/buttons';
import { INK } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ConvertPickCell } from './ConvertPickCell';

const choice = node(
  'choice',
  { size: [580, 176] },
  plate('ui/common/row_light'),
  comp(ConvertPickCell, {
    icon: ref('choiceIcon', ItemIcon),
    nameLabel: ref('choiceName', GameLabel),
    attrs: ref('choiceAttrs', RichText),
    numLabel: ref('choiceNum', GameLabel),
    pickBtn: ref('pickBtn', ColorBtn),
  }),
  itemIcon('choiceIcon', { at: [-220, 8] }, { showNum: false, touchEnabled: true }),
  text('choiceNum', '', { at: [-220, -68], size: [130, 26], fontSize: 20, color: INK }),
  outlined('choiceName', '', { at: [-146, 62], size: [260, 34], ...left, fontSize: 26 }),
  node(
    'choiceAttrs',
    { at: [-146, 40], anchor: [0, 1] },
    comp(RichText, { fontSize: 20, lineHeight: 24, maxWidth: 280 }),
  ),
  button('pickBtn', '', { at: [206, 0], size: [132, 60], fontSize: 26 }),
);

export default popupFrame(
  'ConvertPickPopup',
  '',
  [640, 900],
  scrollList('choices', { at: [0, -16], size: [580, 796] }, { type: 'vertical', spacingY: 8 }, choice, {
    itemClassName: 'ConvertPickCell',
    emptyTip: ref('emptyTip'),
  }),
  text('emptyTip', '', { fontSize: 28 }),
);
