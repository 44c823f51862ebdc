import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { outlined, text } from '../../ui/prefabs/texts';

export default popupFrame(
  'PayUrlPopup',
  '购买确认',
  [580, 420],
  outlined('goodsName', '', { at: [0, 106], size: [500, 48], fontSize: 36, color: GOLD }),
  text('lb_desc', '', { at: [0, 42], size: [500, 36], fontSize: 26 }),
  text('hint', '复制支付链接，在浏览器中打开并完成支付', { at: [0, -18], size: [500, 32], fontSize: 22, color: MUTED }),
  button('copyBtn', '复制支付链接', { at: [0, -116], size: [280, 80], color: 'green' }),
);
