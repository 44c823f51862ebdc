import { node } from '../../../engine/prefab';
import { button, iconButton } from '../../../ui/prefabs/buttons';
import { checkBox } from '../../../ui/prefabs/checkBox';
import { GOLD, MUTED, PALE } from '../../../ui/prefabs/colors';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { tabBar } from '../../../ui/prefabs/tabs';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { teamScreen } from './teamScreenPrefab';

const teamTabs = tabBar('teamTabs', { at: [52, 0], tab: [124, 66], spacing: 60 });
teamTabs.children[0]!.children.push(
  node(
    'inUse',
    { at: [0, 42], size: [64, 30] },
    plate('ui/common/shade'),
    outlined('inUseText', '出战', { fontSize: 20, color: '#9dff6a' }),
  ),
);

const facts = [
  node(
    'powerPlate',
    { size: [300, 56] },
    plate('ui/common/shade'),
    node('powerIcon', { at: [-112, 0], scale: 0.8 }, picture('ui/common/attr_attack')),
    outlined('power', '', { at: [-84, 0], size: [216, 46], ...left, fontSize: 36, color: GOLD }),
  ),
  checkBox('hidden', '隐藏布阵', { at: [-250, 0], color: PALE }),
  button('useBtn', '出战', { at: [262, 0], size: [150, 64], color: 'green' }),
];

const foot = [
  node(
    'teams',
    teamTabs,
    iconButton('swap12', 'ui/common/btn_exchange', { at: [-40, 0], scale: 0.6 }),
    iconButton('swap23', 'ui/common/btn_exchange', { at: [144, 0], scale: 0.6 }),
  ),
  text('dragHint', '拖动灵将调整站位，点击灵将更换', { at: [40, 0], fontSize: 24, color: MUTED }),
];

const top = [iconButton('helpBtn', 'ui/common/btn_help', { at: [300, 0] })];

export default teamScreen('TeamEditView', '布阵', { top, facts, foot });
