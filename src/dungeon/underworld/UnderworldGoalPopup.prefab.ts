import { ActRewardRowItem } from '../../activity/popups/ActRewardRowItem';
import { rowList } from '../../activity/view/rewardRow';
import { popupFrame } from '../../ui/prefabs/frames';

export default popupFrame(
  'UnderworldGoalPopup',
  '达标奖励',
  [680, 820],
  rowList({ at: [0, -16], size: [624, 720] }, ActRewardRowItem),
);
