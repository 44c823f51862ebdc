import { checkBox } from '../../prefabs/checkBox';
import { itemGrid } from '../item/itemPrefabs';
import { dialogButtons, dialogFrame, dialogText, FAINT } from './dialogFrame';

export default dialogFrame(
  'SkippableTipPopup',
  '提 示',
  560,
  dialogText('lb_tips'),
  itemGrid('rewards'),
  checkBox('cb_tips', '今日不再提示', { color: FAINT }),
  dialogButtons(),
);
