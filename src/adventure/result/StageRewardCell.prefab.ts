import { rewardItem } from '../../ui/common/reward/rewardPrefabs';

export default rewardItem('StageRewardCell');
