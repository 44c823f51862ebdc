import { popupFrame } from '../../../ui/prefabs/frames';
import { rowList } from '../../view/rewardRow';
import { ActTeamFloorRewardItem } from './ActTeamFloorRewardItem';

export default popupFrame(
  'ActTeamFloorRewardPopup',
  '通关奖励',
  [680, 940],
  rowList({ at: [0, -16], size: [624, 840] }, ActTeamFloorRewardItem),
);
