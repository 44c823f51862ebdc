import { dialogFrame, dialogText } from '../../../ui/common/dialog/dialogFrame';
import { itemGrid } from '../../../ui/common/item/itemPrefabs';
import { button } from '../../../ui/prefabs/buttons';

export default dialogFrame(
  'ActTaskDetailPopup',
  '',
  560,
  dialogText('lb_desc'),
  itemGrid('rewards'),
  button('btn_ope', ''),
);
