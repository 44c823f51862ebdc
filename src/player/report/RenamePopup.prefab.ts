import { button, costButton, iconButton } from '../../ui/prefabs/buttons';
import { popupFrame } from '../../ui/prefabs/frames';
import { inputBox } from '../../ui/prefabs/inputBox';

export default popupFrame(
  'RenamePopup',
  '修改名字',
  [600, 380],
  inputBox(
    'nameBox',
    { at: [-40, 40], size: [380, 64] },
    { placeholder: '请输入角色名字', maxLength: 8 },
    { fontSize: 28 },
  ),
  iconButton('diceBtn', 'ui/common/btn_dice', { at: [200, 40], size: [72, 72] }),
  button('freeBtn', '确定', { at: [0, -100], color: 'green' }),
  costButton('costBtn', '确定', { at: [0, -100], color: 'green' }),
);
