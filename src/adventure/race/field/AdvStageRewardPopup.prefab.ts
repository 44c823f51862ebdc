import { ActRewardRowItem } from '../../../activity/popups/ActRewardRowItem';
import { rowList } from '../../../activity/view/rewardRow';
import { popupFrame } from '../../../ui/prefabs/frames';

export default popupFrame(
  'AdvStageRewardPopup',
  '关卡奖励',
  [680, 940],
  rowList({ at: [0, -16], size: [624, 840] }, ActRewardRowItem),
);
