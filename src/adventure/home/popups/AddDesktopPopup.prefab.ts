import { node } from '../../../engine/prefab';
import { button } from '../../../ui/prefabs/buttons';
import { popupFrame } from '../../../ui/prefabs/frames';
import { picture } from '../../../ui/prefabs/pictures';
import { text } from '../../../ui/prefabs/texts';

export default popupFrame(
  'AddDesktopPopup',
  '添加桌面',
  [560, 420],
  node('gift', { at: [0, 70], scale: 1.4 }, picture('ui/main/btn_gift')),
  text('hint', '把游戏添加到桌面，下次一点就进', { at: [0, -42], size: [500, 36], fontSize: 26 }),
  button('addBtn', '立即添加', { at: [0, -130] }),
);
