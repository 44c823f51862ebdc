import { node } from '../../engine/prefab';
import { progressBar } from '../../ui/prefabs/bars';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { vipPage } from './vipPage';

export default popupFrame(
  'VipLevelPopup',
  'VIP特权',
  [660, 940],
  node(
    'levelBadge',
    { at: [-236, 346], size: [130, 64] },
    plate('ui/common/shade'),
    outlined('level', '', { fontSize: 34, color: GOLD }),
  ),
  node(
    'gp_tips',
    { at: [26, 346] },
    progressBar('progress', { at: [0, -14], size: [340, 26] }),
    text('lb_1', '', { at: [0, 18], size: [360, 30], fontSize: 22 }),
  ),
  button('rechargeBtn', '充值', { at: [254, 342], size: [110, 60], fontSize: 24 }),
  vipPage({ at: [0, -82] }),
  iconButton('btnLeft', 'ui/common/arrow_left', { at: [-292, -80] }),
  iconButton('btnRight', 'ui/common/arrow_right', { at: [292, -80] }),
);
