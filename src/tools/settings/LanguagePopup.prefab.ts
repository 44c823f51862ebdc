import { Label } from '../../engine/components/Label';
import { comp, node, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button } from '../../ui/prefabs/buttons';
import { popupFrame } from '../../ui/prefabs/frames';
import { layoutList } from '../../ui/prefabs/lists';
import { picture, plate } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { LanguageItem } from './LanguageItem';

const language = node(
  'language',
  { size: [460, 84] },
  plate('ui/common/row'),
  comp(LanguageItem, {
    currentMark: ref('currentMark'),
    lang_lb: ref('lang_lb', Label),
    pickBtn: ref('pickBtn', ColorBtn),
  }),
  node('currentMark', { at: [-196, 0], scale: 0.8 }, picture('ui/common/tick')),
  text('lang_lb', '', {
    at: [-160, 0],
    size: [220, 40],
    anchor: [0, 0.5],
    horizontalAlign: 'left',
    fontSize: 26,
  }),
  button('pickBtn', '选择', { at: [150, 0], size: [120, 56], fontSize: 24 }),
);

export default popupFrame(
  'LanguagePopup',
  '语言',
  [540, 520],
  layoutList('list', { at: [0, -20] }, { type: 'vertical', spacingY: 10 }, language, {
    itemComponentName: 'LanguageItem',
  }),
);
