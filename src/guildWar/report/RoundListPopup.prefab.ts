import { ref } from '../../engine/prefab';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { tabBar } from '../../ui/prefabs/tabs';
import { outlined, text } from '../../ui/prefabs/texts';
import { bestPlayers } from '../bestPlayersPrefab';
import { MATCH_ROW, matchRow } from './matchRowPrefab';

export default popupFrame(
  'RoundListPopup',
  '赛程战况',
  [696, 1000],
  tabBar('rounds', { at: [0, 420], tab: [90, 60], spacing: 2, fontSize: 24 }),
  outlined('heading', '', { at: [0, 364], fontSize: 26, color: GOLD }),
  matchRow('ownMatch', { at: [0, 234] }),
  outlined('otherHeading', '其他对战', { at: [0, 94], fontSize: 26, color: GOLD }),
  scrollList(
    'matches',
    { at: [0, -470], size: [MATCH_ROW[0], 806], anchor: [0.5, 0] },
    { type: 'vertical', spacingY: 8 },
    matchRow('match'),
    { itemClassName: 'RoundMatchRow', emptyTip: ref('emptyTip') },
  ),
  text('emptyTip', '本轮对战尚未揭晓', { at: [0, -60], fontSize: 26, color: MUTED }),
  bestPlayers(),
);
