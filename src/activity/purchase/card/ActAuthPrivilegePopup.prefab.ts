import { itemGrid } from '../../../ui/common/item/itemPrefabs';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { panel } from '../../../ui/prefabs/frames';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { actPopup } from '../../view/actPage';

const privileges = ['专属客服，一对一解答', '活动与更新，提前知晓', '认证好礼，立即领取'];

export default actPopup(
  'ActAuthPrivilegePopup',
  '',
  'privilege_dawn',
  [640, 840],
  outlined('headline', '尊享身份 专属礼遇', { at: [0, 286], fontSize: 38, color: GOLD }),
  panel(
    'privileges',
    { at: [0, 60], size: [584, 180] },
    ...privileges.map((privilege, i) =>
      text(`privilege${i}`, `· ${privilege}`, { at: [-250, 50 - 50 * i], fontSize: 26, ...left }),
    ),
  ),
  itemGrid('rewards', { perRow: 5, at: [0, -110] }),
  text('note', '完成认证并添加专属客服后，即可享受以上特权', {
    at: [0, -214],
    size: [560, 32],
    fontSize: 22,
    color: MUTED,
  }),
  button('buyBtn', '', { at: [0, -310], size: [240, 80] }),
);
