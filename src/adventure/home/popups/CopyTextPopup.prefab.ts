import { button } from '../../../ui/prefabs/buttons';
import { panel, popupFrame } from '../../../ui/prefabs/frames';
import { text } from '../../../ui/prefabs/texts';

export default popupFrame(
  'CopyTextPopup',
  '福利商城',
  [580, 380],
  text('hint', '复制链接，在浏览器中打开福利商城', { at: [0, 90], size: [520, 36], fontSize: 26 }),
  panel('linkPlate', { at: [0, 14], size: [500, 76] }, text('lb_link', '', { size: [470, 60], fontSize: 22 })),
  button('copyBtn', '复制链接', { at: [0, -110] }),
);
