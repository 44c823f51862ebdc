import { comp, node, ref } from '../../../engine/prefab';
import { MUTED } from '../../../ui/prefabs/colors';
import { popupFrame } from '../../../ui/prefabs/frames';
import { scrollList } from '../../../ui/prefabs/lists';
import { tabBar } from '../../../ui/prefabs/tabs';
import { text } from '../../../ui/prefabs/texts';
import { HighPVPBattleRecordItemComp } from './HighPVPBattleRecordItemComp';
import { HighPvpMatchCard } from './HighPvpMatchCard';
import { CARD, matchCard } from './matchCard';

const SCALE = 0.92;
const ROW = [CARD[0] * SCALE, CARD[1] * SCALE] as const;

export default popupFrame(
  'HighPVPBattleRecordView',
  '对战记录',
  [680, 1080],
  tabBar('tabbar', { at: [0, 446], tab: [200, 64] }),
  scrollList(
    'list',
    { at: [0, -56], size: [ROW[0], 920] },
    { type: 'vertical', spacingY: 8 },
    node(
      'record',
      { size: ROW },
      comp(HighPVPBattleRecordItemComp, { card: ref('card', HighPvpMatchCard) }),
      matchCard('card', { scale: SCALE }),
    ),
    { itemClassName: 'HighPVPBattleRecordItemComp', emptyTip: ref('emptyTip') },
  ),
  text('emptyTip', '暂无数据', { fontSize: 26, color: MUTED }),
);
