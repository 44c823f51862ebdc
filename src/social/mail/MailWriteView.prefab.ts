import { headIcon } from '../../player/head/HeadIcon.prefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { inputBox } from '../../ui/prefabs/inputBox';
import { text } from '../../ui/prefabs/texts';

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
  inputBox(
    'et_input',
    { at: [0, -20], size: [520, 200] },
    { placeholder: '请输入私信内容', maxLength: 100, multiline: true },
    { fontSize: 24 },
  ),
  button('btn_send', '发 送', { at: [0, -190], color: 'green' }),
);
