import { node } from '../../engine/prefab';
import { dialogFrame, FAINT } from '../../ui/common/dialog/dialogFrame';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { button } from '../../ui/prefabs/buttons';
import { checkBox } from '../../ui/prefabs/checkBox';
import { INK } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { column, row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { text } from '../../ui/prefabs/texts';

export default dialogFrame(
  'HangupIncomePanel',
  '挂机收益',
  600,
  node(
    'times',
    { size: [0, 84] },
    row(24),
    node(
      'time',
      { size: [260, 84] },
      text('lb_elapsed', '', { at: [0, 18], fontSize: 40, color: INK }),
      text('lb_left', '', { at: [0, -24], fontSize: 22, color: FAINT }),
    ),
    button('buyBtn', '延长', { size: [110, 60], color: 'green', fontSize: 24 }),
  ),
  panel(
    'gp_income',
    { size: [540, 264] },
    scrollList(
      'income',
      { size: [512, 244] },
      { type: 'grid', paddingTop: 6, spacingX: 16, spacingY: 14 },
      itemIcon('cell', {}, { touchEnabled: true }),
      { itemClassName: 'ItemIcon', alignCenter: true },
    ),
  ),
  node(
    'buttons',
    { size: [0, 72] },
    row(32),
    button('inviteBtn', '好友助力', { color: 'blue' }),
    button('collectBtn', '领取', { color: 'green' }),
  ),
  checkBox('collectOption', '领取时收藏游戏', { color: FAINT }),
  node(
    'gp_ad',
    { size: [540, 0] },
    column(10),
    text('lb_offer', '', { fontSize: 26, color: INK }),
    button('adBtn', '', { size: [260, 72], color: 'blue' }),
    text('lb_pause', '', { fontSize: 22, color: FAINT }),
    text('lb_card', '月卡免广告', { fontSize: 22, color: '#2f6db3', underline: true }),
  ),
);
