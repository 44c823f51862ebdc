import { gearRow } from '../bag/convert/gearRow';
import { RichText } from '../engine/components/RichText';
import { comp, node, ref } from '../engine/prefab';
import { ItemIcon } from '../ui/common/item/ItemIcon';
import { popupFrame } from '../ui/prefabs/frames';
import { scrollList } from '../ui/prefabs/lists';
import { picture } from '../ui/prefabs/pictures';
import { text } from '../ui/prefabs/texts';
import { GameLabel } from '../ui/widgets/GameLabel';
import { ToyChoiceItem } from './ToyChoiceItem';

const toy = gearRow(
  'toy',
  comp(ToyChoiceItem, {
    touchable: true,
    icon: ref('rowIcon', ItemIcon),
    numLabel: ref('rowNum', GameLabel),
    nameLabel: ref('rowName', GameLabel),
    attrs: ref('rowAttrs', RichText),
  }),
  node('more', { at: [240, 0], scale: 0.8 }, picture('ui/common/arrow_right')),
);

export default popupFrame(
  'ToyInfoPopup',
  '选择宝物',
  [640, 900],
  scrollList('toys', { at: [0, -16], size: [580, 796] }, { type: 'vertical', spacingY: 8 }, toy, {
    itemClassName: 'ToyChoiceItem',
    emptyTip: ref('emptyTip'),
  }),
  text('emptyTip', '暂无可佩戴的宝物，可在炼宝炉中炼制', { size: [520, 40], fontSize: 28 }),
);
