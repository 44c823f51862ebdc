import { node } from '../../engine/prefab';
import { lineupCard } from '../../player/card/lineupCardPrefab';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { button, costButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { columnPopup, panel } from '../../ui/prefabs/frames';
import { column, row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';

const INNER = 580;

export default columnPopup(
  'TributeInfoPopup',
  '',
  { width: 640, spacing: 14 },
  node(
    'timeRow',
    { size: [0, 40] },
    row(8),
    text('timeCaption', '收获奖励剩余时间:', { fontSize: 26 }),
    outlined('lb_time', '', { fontSize: 30, color: GOLD }),
  ),
  node(
    'gp_holder',
    { size: [INNER, 0] },
    column(6),
    text('holderCaption', '占领者', { fontSize: 24, color: MUTED }),
    lineupCard('holder'),
  ),
  panel(
    'gp_free',
    { size: [INNER, 190] },
    sprite('tributeIcon', { at: [0, 22], size: [110, 110] }),
    text('lb_free', '', { at: [0, -62], fontSize: 26 }),
  ),
  text('hint', '占领贡品至倒计时结束，可获得丰厚奖励！', { fontSize: 24, color: MUTED }),
  panel(
    'rewardBox',
    { size: [INNER, 176] },
    text('rewardCaption', '概率获得以下奖励', { at: [0, 64], fontSize: 24, color: MUTED }),
    scrollList(
      'rewards',
      { at: [0, -20], size: [INNER - 40, 120] },
      { type: 'horizontal', spacingX: 12 },
      itemIcon('reward', {}, { touchEnabled: true, showNum: false }),
      { itemClassName: 'ItemIcon', alignCenter: true },
    ),
  ),
  node(
    'buttons',
    { size: [0, 92] },
    row(28),
    button('btn_abandon', '不要它了', { size: [200, 80], color: 'blue' }),
    costButton('btn_open', '立即领取'),
    node(
      'gp_cost',
      { size: [0, 56] },
      row(6),
      sprite('staminaIcon', { size: [52, 52] }),
      outlined('lb_cost', '', { fontSize: 32, color: GOLD }),
    ),
    button('btn_occupy', '立即占领', { size: [220, 80] }),
  ),
);
