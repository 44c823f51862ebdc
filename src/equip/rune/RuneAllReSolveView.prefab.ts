import { node } from '../../engine/prefab';
import { itemGrid } from '../../ui/common/item/itemPrefabs';
import { button } from '../../ui/prefabs/buttons';
import { MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { tabBar } from '../../ui/prefabs/tabs';
import { left, text } from '../../ui/prefabs/texts';
import { colorFilter } from './runePrefabs';

export default popupFrame(
  'RuneAllReSolveView',
  '符文批量分解',
  [640, 620],
  colorFilter({ at: [0, 212] }),
  text('levelCaption', '等级:', { at: [-284, 140], ...left, fontSize: 24, color: MUTED }),
  tabBar('levelTabs', { at: [60, 140], tab: [110, 60], spacing: 4 }),
  panel(
    'result',
    { at: [0, -20], size: [580, 220] },
    node(
      'gainsField',
      text('gainsTitle', '分解后可获得', { at: [0, 82], fontSize: 24, color: MUTED }),
      itemGrid('gains', { at: [0, -14] }),
    ),
    text('empty', '暂无匹配符文', { fontSize: 26, color: MUTED }),
  ),
  button('useBtn', '分解', { at: [0, -202], size: [240, 76], color: 'green', fontSize: 30 }),
);
