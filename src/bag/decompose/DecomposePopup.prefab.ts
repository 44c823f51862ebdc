import { costList } from '../../ui/common/cost/costPrefabs';
import { dialogButtons, dialogFrame } from '../../ui/common/dialog/dialogFrame';
import { itemGrid } from '../../ui/common/item/itemPrefabs';
import { INK } from '../../ui/prefabs/colors';
import { text } from '../../ui/prefabs/texts';

export default dialogFrame(
  'DecomposePopup',
  '分 解',
  600,
  text('hint', '分解后无法恢复，将获得以下材料', { size: [500, 36], fontSize: 26, color: INK }),
  itemGrid('rewards'),
  costList('consume'),
  dialogButtons(),
);
