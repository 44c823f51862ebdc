import { changePopup } from '../../../hero/bind/changePrefabs';
import { costButton } from '../../../ui/prefabs/buttons';

export default changePopup(
  'ActHeroSwapConfirmPopup',
  '置换预览',
  costButton('swapBtn', '转 换', { size: [240, 96], fontSize: 28 }),
);
