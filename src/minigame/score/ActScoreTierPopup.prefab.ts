import { comp, node, ref } from '../../engine/prefab';
import { RewardStrip } from '../../ui/common/rank/RewardStrip';
import { rewardStrip } from '../../ui/common/rank/rankPrefabs';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { columnPopup } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ActScoreTierItem } from './ActScoreTierItem';

const ROW = [624, 139] as const;

const tier = node(
  'tier',
  { size: ROW },
  plate('ui/common/row'),
  comp(ActScoreTierItem, {
    rankLb: ref('rankLb', GameLabel),
    rewList: ref('rewList', RewardStrip),
    state: ref('tierState', GameLabel),
  }),
  text('rankLb', '', { at: [-288, 0], size: [120, 40], fontSize: 30, color: GOLD, ...left }),
  rewardStrip('rewList', { at: [-156, 0], size: [320, 96] }),
  text('tierState', '', { at: [236, 0], size: [110, 40], fontSize: 24, color: MUTED }),
);

export default columnPopup(
  'ActScoreTierPopup',
  '分数奖励',
  { width: 680, spacing: 12 },
  scrollList('list', { size: [ROW[0], 920] }, { type: 'vertical', spacingY: 8 }, tier),
);
