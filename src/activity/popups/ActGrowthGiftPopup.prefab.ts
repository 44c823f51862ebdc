import { popupFrame } from '../../ui/prefabs/frames';
import { rowList } from '../view/rewardRow';
import { GrowthGiftRow } from './GrowthGiftRow';

export default popupFrame(
  'ActGrowthGiftPopup',
  '成长礼包',
  [680, 940],
  rowList({ at: [0, -16], size: [624, 840] }, GrowthGiftRow),
);
