import { VersionLabelItem } from '../../boot/screens/VersionLabelItem';
import { comp, node, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { checkBox } from '../../ui/prefabs/checkBox';
import { MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { inputBox } from '../../ui/prefabs/inputBox';
import { row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';

const WIDTH = 300;

/** A place to tap that looks like a button. */
const spot = (name: string, caption: string, x: number, y: number) =>
  node(
    name,
    { at: [x, y], size: [150, 60] },
    plate('ui/common/btn_blue'),
    outlined('label', caption, { at: [0, 2], fontSize: 24 }),
  );

/** Nobody sees them. */
const secretSpot = (name: string, x: number) => node(name, { at: [x, 205], size: [150, 110] });

const version = node(
  'version',
  { size: [WIDTH, 56] },
  comp(VersionLabelItem, { deleteBtn: ref('deleteBtn', ColorBtn), label: ref('versionText', GameLabel) }),
  plate('ui/common/row'),
  text('versionText', '', { size: [WIDTH - 20, 40], fontSize: 22 }),
  node('deleteBtn', { active: false }, comp(ColorBtn)), // of accounts only
);
version.children[0]!.components.push(comp(ScaleButton));

const versions = scrollList(
  'versionList',
  { at: [-40, -104], size: [WIDTH, 290] },
  { type: 'vertical', spacingY: 4 },
  version,
  { itemClassName: 'VersionLabelItem' },
);
versions.components.push(plate('ui/common/panel'));

export default popupFrame(
  'AccountInfoPopup',
  '账号与版本',
  [640, 660],
  text('info_lb', '', { at: [0, 205], size: [570, 110], fontSize: 22, lineHeight: 32 }),
  secretSpot('gm11', -200),
  secretSpot('gm22', 0),
  secretSpot('gm33', 200),
  node(
    'btns',
    { at: [0, 104], size: [0, 64] },
    row(30),
    button('pay', '测试充值1元', { size: [210, 64], fontSize: 24 }),
    button('ad', '看广告啊', { size: [210, 64], fontSize: 24 }),
  ),
  panel(
    'build',
    { at: [0, -250], size: [580, 84] },
    checkBox('homeBuild', '国内版本', { at: [-160, 0] }),
    spot('applyBuild', '切换', 200, 0),
  ),
  panel(
    'versionArea',
    { at: [0, -70], size: [580, 250] },
    text('caption', '版本', { at: [-265, 72], fontSize: 26, ...left }),
    inputBox(
      'versionBox',
      { at: [-40, 72], size: [WIDTH, 60] },
      { placeholder: '请选择版本' },
      { at: [-20, 0], size: [WIDTH - 70, 40], fontSize: 24 },
    ),
    iconButton('listBtn', 'ui/common/arrow_down', { at: [82, 72] }),
    spot('applyVersion', '切换版本', 208, 72),
    checkBox('onlineConfig', '与线上同服', { at: [-130, -10] }),
    checkBox('sharedConfig', '与测试服同服', { at: [130, -10] }),
    text('hint', '不勾选时，使用所选版本自己的服务器', { at: [0, -76], fontSize: 20, color: MUTED }),
    node('listCloseBtn', { size: [640, 660] }, comp(ScaleButton, { Scale: 1 })),
    versions,
  ),
);
