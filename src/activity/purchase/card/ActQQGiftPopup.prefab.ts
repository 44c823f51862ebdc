import { itemGrid } from '../../../ui/common/item/itemPrefabs';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { outlined } from '../../../ui/prefabs/texts';
import { actPopup } from '../../view/actPage';

export default actPopup(
  'ActQQGiftPopup',
  '归来好礼',
  'link_gift_noon',
  [620, 600],
  outlined('headline', '道友回来了，请收下这份心意', { at: [0, 156], size: [540, 44], fontSize: 32, color: GOLD }),
  itemGrid('rewards', { at: [0, -30] }),
  button('btn_go', '前往', { at: [0, -204] }),
);
