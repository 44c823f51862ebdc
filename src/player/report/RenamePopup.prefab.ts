import { EditBox } from '../../engine/components/EditBox';
import { comp, node, ref } from '../../engine/prefab';
import { button, costButton, iconButton } from '../../ui/prefabs/buttons';
import { popupFrame } from '../../ui/prefabs/frames';
import { plate } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';

export default popupFrame(
  'RenamePopup',
  '修改名字',
  [600, 380],
  node(
    'nameBox',
    { at: [-40, 40], size: [380, 64] },
    plate('ui/common/input'),
    comp(EditBox, { label: ref('nameLabel', GameLabel), placeholder: '请输入角色名字', maxLength: 8 }),
    text('nameLabel', '', { size: [350, 48], fontSize: 28 }),
  ),
  iconButton('diceBtn', 'ui/common/btn_dice', { at: [200, 40], size: [72, 72] }),
  button('freeBtn', '确定', { at: [0, -100], color: 'green' }),
  costButton('costBtn', '确定', { at: [0, -100], color: 'green' }),
);
