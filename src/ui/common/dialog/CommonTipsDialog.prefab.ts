import { node } from '../../../engine/prefab';
import { button } from '../../prefabs/buttons';
import { checkBox } from '../../prefabs/checkBox';
import { column } from '../../prefabs/layouts';
import { text } from '../../prefabs/texts';
import { dialogButtons, dialogFrame, dialogText, FAINT } from './dialogFrame';

export default dialogFrame(
  'CommonTipsDialog',
  '提 示',
  560,
  dialogText('message'),
  text('subText', '', { size: [460, 30], overflow: 'resizeHeight', fontSize: 22, color: FAINT }),
  node('gp_cb', { size: [460, 48] }, checkBox('cb_tips', '今日不再提示', { color: FAINT })),
  dialogButtons(),
  node(
    'ad_node',
    { size: [460, 0] },
    column(10),
    button('btn_ad', '', { size: [260, 72], color: 'blue' }),
    text('lb_ad2', '', { fontSize: 22, color: FAINT }),
    text('lb_ads', '月卡免广告', { fontSize: 22, color: '#2f6db3', underline: true }),
  ),
);
