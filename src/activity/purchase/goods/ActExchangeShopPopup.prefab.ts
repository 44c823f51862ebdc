import { costList } from '../../../ui/common/cost/costPrefabs';
import { popupFrame } from '../../../ui/prefabs/frames';
import { sprite } from '../../../ui/prefabs/pictures';
import { rowList } from '../../view/rewardRow';

export default popupFrame(
  'ActExchangeShopPopup',
  '',
  [680, 1080],
  sprite('otherBg', { at: [0, 396], size: [624, 200] }),
  costList('costList', { at: [296, 330], anchor: [1, 0.5] }),
  rowList({ at: [0, -116], size: [624, 800] }),
);
