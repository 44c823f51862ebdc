import { Label } from '../../../engine/components/Label';
import { comp, node, ref } from '../../../engine/prefab';
import { ColorCostBtn } from '../../../ui/common/button/ColorCostBtn';
import { costButton, iconButton } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { scrollList } from '../../../ui/prefabs/lists';
import { plate, sprite } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { actPopup } from '../../view/actPage';
import { ActIntervalPrivilegeItem } from './ActIntervalPrivilegeItem';

/** Its price stands in the middle: it has no caption beside it. */
const unlockButton = costButton('btn_buy', '', { at: [206, 0], size: [176, 80] });
unlockButton.children.find(({ name }) => name === 'cost')!.at = [0, 2];

const tier = node(
  'tier',
  { size: [624, 140] },
  plate('ui/common/row'),
  comp(ActIntervalPrivilegeItem, {
    lb_name: ref('lb_name', Label),
    lb_cd: ref('lb_cd', Label),
    btn_buy: ref('btn_buy', ColorCostBtn),
    frameImage: ref('frameImage', GameSprite),
    iconImage: ref('iconImage', GameSprite),
    lb_desc: ref('lb_desc', Label),
    progressLabel: ref('progressLabel', Label),
  }),
  sprite('frameImage', { at: [-240, 0], size: [104, 104] }),
  sprite('iconImage', { at: [-240, 0], size: [84, 84] }),
  outlined('lb_name', '', { at: [-172, 34], size: [150, 36], fontSize: 28, ...left }),
  text('lb_cd', '', { at: [-16, 34], fontSize: 26, color: GOLD, ...left }),
  text('lb_desc', '', { at: [-172, -6], size: [290, 30], fontSize: 22, ...left }),
  text('progressLabel', '', { at: [-172, -42], size: [290, 28], fontSize: 20, color: MUTED, ...left }),
  unlockButton,
);

export default actPopup(
  'ActIntervalPrivilegePopup',
  '缩短间隔',
  'festival_forest',
  [680, 880],
  outlined('desc', '', { at: [-288, 326], size: [480, 44], fontSize: 32, color: GOLD, ...left }),
  outlined('interval', '', { at: [-288, 270], size: [480, 36], fontSize: 26, ...left }),
  iconButton('helpBtn', 'ui/common/btn_help', { at: [270, 342] }),
  scrollList('list', { at: [0, -112], size: [624, 592] }, { type: 'vertical', spacingY: 8 }, tier, {
    itemClassName: 'ActIntervalPrivilegeItem',
  }),
);
