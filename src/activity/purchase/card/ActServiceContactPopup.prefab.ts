import { ResPath } from '../../../core/res/ResPath';
import { comp, node } from '../../../engine/prefab';
import { button } from '../../../ui/prefabs/buttons';
import { popupFrame } from '../../../ui/prefabs/frames';
import { text } from '../../../ui/prefabs/texts';
import { GameSprite } from '../../../ui/widgets/GameSprite';

export default popupFrame(
  'ActServiceContactPopup',
  '提 示',
  [600, 560],
  node(
    'picture',
    { at: [0, 80], size: [220, 220] },
    comp(GameSprite, { source: ResPath.extPath('service', 'helper_head'), sizeMode: 'custom' }),
  ),
  text('lb_tip', '请在设置中联系客服，领取专属服务', { at: [0, -90], size: [520, 72], fontSize: 26 }),
  button('confirmBtn', '确认', { at: [0, -196], color: 'green' }),
);
