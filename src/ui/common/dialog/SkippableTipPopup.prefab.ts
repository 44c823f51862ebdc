import { node } from '../../../engine/prefab';
import { button } from '../../prefabs/buttons';
import { checkBox } from '../../prefabs/checkBox';
import { row } from '../../prefabs/layouts';
import { itemGrid } from '../item/itemPrefabs';
import { dialogFrame, dialogText, FAINT } from './dialogFrame';

export default dialogFrame(
  'SkippableTipPopup',
  '提 示',
  560,
  dialogText('lb_tips'),
  itemGrid('rewards'),
  checkBox('cb_tips', '今日不再提示', { color: FAINT }),
  node(
    'buttons',
    { size: [0, 72] },
    row(32),
    button('cancelBtn', '取消'),
    button('confirmBtn', '确定', { color: 'green' }),
  ),
);
