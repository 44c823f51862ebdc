/*
 * Lays out the window that shows the rewards of the customer service and how to reach it;
 * ServiceRewardPopup fills in the rewards and the contact line.
 */
import { itemGrid } from '../../ui/common/item/itemPrefabs';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { text } from '../../ui/prefabs/texts';

export default popupFrame(
  'ServiceRewardPopup',
  '专属福利',
  [600, 520],
  text('hint', '添加客服，领取你的专属奖励', { at: [0, 164], size: [520, 36], fontSize: 26 }),
  panel('gift', { at: [0, 56], size: [500, 150] }, itemGrid('rewards')),
  text('contact', '', { at: [0, -68], size: [520, 40], fontSize: 30, color: GOLD }),
  button('buyBtn', '我知道了', { at: [0, -166], size: [240, 76], color: 'green' }),
);
