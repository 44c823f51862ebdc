import { comp, node, ref } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { RewardStrip } from '../../../ui/common/rank/RewardStrip';
import { button } from '../../../ui/prefabs/buttons';
import { plate } from '../../../ui/prefabs/pictures';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { QualifyingTierBadge } from '../tier/QualifyingTierBadge';
import { QualifyingTierRewardItem } from './QualifyingTierRewardItem';
import { ROW, tierPage, tierParts } from './tierPagePrefab';

const row = node(
  'tierReward',
  { size: ROW },
  plate('ui/common/row'),
  comp(QualifyingTierRewardItem, {
    badge: ref('rowBadge', QualifyingTierBadge),
    tierTxt: ref('rowTier', GameLabel),
    rewards: ref('rowRewards', RewardStrip),
    claimBtn: ref('claimBtn', ColorBtn),
  }),
  ...tierParts,
  button('claimBtn', '领取', { at: [226, 0], size: [140, 60], fontSize: 26 }),
);

export default tierPage('QualifyingTierRewardView', '段位奖励', row, 'QualifyingTierRewardItem');
