import { teamScreen } from '../../../battle/formation/edit/teamScreenPrefab';
import { node } from '../../../engine/prefab';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';

const powerPlate = node(
  'powerPlate',
  { size: [300, 56] },
  plate('ui/common/shade'),
  node('powerIcon', { at: [-112, 0], scale: 0.8 }, picture('ui/common/attr_attack')),
  outlined('power', '', { at: [-84, 0], size: [216, 46], ...left, fontSize: 36, color: GOLD }),
);
const dragHint = text('dragHint', '拖动灵将调整站位，点击灵将更换', { at: [40, 0], fontSize: 24, color: MUTED });

export default teamScreen('AdvTeamView', '除魔竞魁布阵', { facts: [powerPlate], foot: [dragHint] });
