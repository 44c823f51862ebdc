import { comp, node, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { popupFrame } from '../../ui/prefabs/frames';
import { inputBox } from '../../ui/prefabs/inputBox';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { VersionLabelItem } from './VersionLabelItem';

const WIDTH = 400;

const field = (name: string, label: string, placeholder: string, y: number, password = false) =>
  node(
    `${name}Row`,
    { at: [0, y] },
    text(`${name}Name`, label, { at: [-232, 0], anchor: [0, 0.5], fontSize: 28 }),
    inputBox(
      name,
      { at: [50, 0], size: [WIDTH, 64] },
      { placeholder, password, maxLength: 32 },
      { at: [-20, 0], size: [WIDTH - 80, 40] },
    ),
  );

const account = node(
  'account',
  { size: [WIDTH, 60] },
  comp(VersionLabelItem, { deleteBtn: ref('deleteBtn', ColorBtn), label: ref('name', GameLabel) }),
  plate('ui/common/row'),
  text('name', '', { at: [-24, 0], size: [WIDTH - 80, 40], fontSize: 24 }),
  iconButton('deleteBtn', 'ui/common/btn_close', { at: [WIDTH / 2 - 34, 0], scale: 0.6 }),
);
account.children[0]!.components.push(comp(ScaleButton));

const history = scrollList(
  'history',
  { at: [50, -84], size: [WIDTH, 270] },
  { type: 'vertical', spacingY: 4 },
  account,
  {
    itemClassName: 'VersionLabelItem',
  },
);
history.components.push(plate('ui/common/panel'));

export default popupFrame(
  'RegisterPopup',
  '账号登录',
  [600, 440],
  field('accountBox', '账号', '请输入账号', 90),
  field('pw_edt', '密码', '请输入密码', 0, true),
  iconButton('historyBtn', 'ui/common/arrow_down', { at: [222, 90] }),
  button('loginBtn', '登录游戏', { at: [0, -128], color: 'green' }),
  node('historyCloseBtn', { size: [600, 440] }, comp(ScaleButton, { Scale: 1 })),
  history,
);
