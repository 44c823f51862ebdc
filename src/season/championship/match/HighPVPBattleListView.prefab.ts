import { node } from '../../../engine/prefab';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { fill } from '../../../ui/prefabs/layouts';
import { framedScene, plate } from '../../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../../ui/prefabs/texts';
import { CARD, matchCard } from './matchCard';

export default node(
  'HighPVPBattleListView',
  { size: [720, 886] },
  fill(),
  node(
    'content',
    { size: [720, 886] },
    outlined('currentHour', '', { at: [0, 418], fontSize: 26 }),
    matchCard('current', { at: [0, 226] }),
    node(
      'standing',
      { at: [0, 14], size: [680, 60] },
      plate('ui/common/shade'),
      text('status', '', { at: [-316, 0], fontSize: 24, ...left }),
      text('remaining', '', { at: [-80, 0], fontSize: 24, color: MUTED, ...left }),
      text('score', '', { at: [316, 0], fontSize: 24, color: GOLD, ...right }),
    ),
    outlined('previousHour', '', { at: [0, -44], fontSize: 26 }),
    framedScene(
      'noPrevious',
      'ui/championship/banner_autumn',
      { at: [0, -236], size: CARD },
      outlined('advice', '提前布阵，迎战下一位对手', { at: [0, -130], fontSize: 24 }),
    ),
    matchCard('previous', { at: [0, -236] }),
  ),
  node(
    'empty',
    outlined('emptyTip', '暂无对阵信息', { at: [0, 24], fontSize: 32 }),
    outlined('emptyHint', '可前往竞猜界面与竞猜玩法各种珍惜道具来兑换', { at: [0, -24], fontSize: 24, color: MUTED }),
  ),
);
