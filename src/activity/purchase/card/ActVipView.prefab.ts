import { comp, node } from '../../../engine/prefab';
import { vipLevelTab } from '../../../player/vip/vipLevelTab';
import { vipPage } from '../../../player/vip/vipPage';
import { progressBar } from '../../../ui/prefabs/bars';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { fill } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { left, outlined } from '../../../ui/prefabs/texts';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { actPage, BANNER_SIZE, BELOW_BANNER } from '../../view/actPage';

const level = vipLevelTab('levelTab');
level.components.push(comp(ScaleButton));

const levels = scrollList(
  'scl_vip',
  { at: [-252, -120], size: [184, 836], scale: 0.94 },
  { type: 'vertical', spacingY: 6 },
  level,
  {
    itemClassName: 'VipLevelItem',
  },
);
levels.components.push(BELOW_BANNER);

export default actPage(
  'ActVipView',
  'vip_privilege_night',
  node(
    'head',
    { size: BANNER_SIZE },
    fill({ top: 10 }),
    outlined('level', '', { at: [-308, -62], fontSize: 40, color: GOLD, ...left }),
    node(
      'gp_tips',
      { at: [-180, -62] },
      outlined('lb_1', '', { at: [0, 22], fontSize: 24, ...left }),
      progressBar('exp', { at: [150, -14], size: [300, 28] }),
    ),
    button('rechargeBtn', '充值', { at: [236, -54], size: [140, 64], color: 'blue' }),
  ),
  levels,
  node('right', { at: [92, -52], size: [520, 700], scale: 0.94 }, fill({ top: 240 }), vipPage({})),
);
