import { popupFrame } from '../../ui/prefabs/frames';
import { rowList } from '../view/rewardRow';
import { ActRewardRowItem } from './ActRewardRowItem';

export default popupFrame(
  'ActRewardListPopup',
  '目标奖励',
  [680, 940],
  rowList({ at: [0, -16], size: [624, 840] }, ActRewardRowItem),
);
