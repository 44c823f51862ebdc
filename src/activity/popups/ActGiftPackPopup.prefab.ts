import { itemGrid } from '../../ui/common/item/itemPrefabs';
import { costButton } from '../../ui/prefabs/buttons';
import { MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { tabBar } from '../../ui/prefabs/tabs';
import { text } from '../../ui/prefabs/texts';

export default popupFrame(
  'ActGiftPackPopup',
  '限时礼包',
  [620, 640],
  tabBar('tabs', { at: [0, 190], tab: [140, 124], fontSize: 24, iconSize: 76 }),
  itemGrid('rewards', { at: [0, 20] }),
  text('timeLeft', '', { at: [0, -116], fontSize: 26 }),
  costButton('buyBtn', '', { at: [0, -190] }),
  text('lb_close', '', { at: [0, -268], fontSize: 22, color: MUTED }),
);
