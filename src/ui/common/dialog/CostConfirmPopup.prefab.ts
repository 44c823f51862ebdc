import { costButton } from '../../prefabs/buttons';
import { itemGrid } from '../item/itemPrefabs';
import { dialogFrame, dialogText } from './dialogFrame';

export default dialogFrame(
  'CostConfirmPopup',
  '提 示',
  560,
  dialogText('tip_lb'),
  itemGrid('gainItems'),
  costButton('costBtn', '确定'),
);
