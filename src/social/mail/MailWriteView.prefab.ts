import { EditBox } from '../../engine/components/EditBox';
import { comp, node, ref } from '../../engine/prefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { plate } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';

export default popupFrame(
  'MailWriteView',
  '私信',
  [600, 560],
  headIcon(
    'playerHead',
    { at: [-200, 150] },
    {},
    text('playerName', '', {
      at: [80, 0],
      size: [360, 40],
      anchor: [0, 0.5],
      horizontalAlign: 'left',
      fontSize: 28,
      color: GOLD,
    }),
  ),
  node(
    'et_input',
    { at: [0, -20], size: [520, 200] },
    plate('ui/common/input'),
    comp(EditBox, {
      label: ref('inputText', GameLabel),
      placeholder: '请输入私信内容',
      maxLength: 100,
      multiline: true,
    }),
    text('inputText', '', {
      size: [480, 170],
      horizontalAlign: 'left',
      verticalAlign: 'top',
      overflow: 'clamp',
      fontSize: 24,
    }),
  ),
  button('btn_send', '发 送', { at: [0, -190], color: 'green' }),
);
