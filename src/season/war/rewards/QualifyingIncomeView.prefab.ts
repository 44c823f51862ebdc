import { comp, node, ref } from '../../../engine/prefab';
import { RewardStrip } from '../../../ui/common/rank/RewardStrip';
import { MUTED } from '../../../ui/prefabs/colors';
import { right, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { QualifyingTierBadge } from '../tier/QualifyingTierBadge';
import { QualifyingIncomeItem } from './QualifyingIncomeItem';
import { ROW, tierPage, tierParts } from './tierPagePrefab';

const row = node(
  'tierIncome',
  { size: ROW },
  comp(GameSprite, { type: 'sliced', sizeMode: 'custom' }),
  comp(QualifyingIncomeItem, {
    ground: ref('tierIncome', GameSprite),
    badge: ref('rowBadge', QualifyingTierBadge),
    tierTxt: ref('rowTier', GameLabel),
    rewards: ref('rowRewards', RewardStrip),
  }),
  ...tierParts,
  text('perHour', '每小时', { at: [288, 0], fontSize: 24, color: MUTED, ...right }),
);

export default tierPage('QualifyingIncomeView', '挂机效率', row, 'QualifyingIncomeItem');
