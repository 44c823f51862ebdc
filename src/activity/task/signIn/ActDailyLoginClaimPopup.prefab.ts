import { comp, node } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { popupFrame } from '../../../ui/prefabs/frames';
import { framedScene } from '../../../ui/prefabs/pictures';
import { spine } from '../../../ui/prefabs/spine';
import { outlined } from '../../../ui/prefabs/texts';

export default popupFrame(
  'ActDailyLoginClaimPopup',
  '登录有礼',
  [600, 560],
  framedScene('scene', 'ui/common/banner_lake_login', { at: [0, -10], size: [544, 440] }),
  spine('chest', 'chest_gold', { at: [0, -124], scale: 1.4 }, 'daiji'),
  node(
    'openBtn',
    { at: [0, -24], size: [440, 380] },
    comp(ColorBtn),
    outlined('openHint', '点击开启宝箱', { at: [0, -150], fontSize: 28 }),
  ),
);
