import { GOLD } from '../../../ui/prefabs/colors';
import { sprite } from '../../../ui/prefabs/pictures';
import { left, outlined } from '../../../ui/prefabs/texts';
import { chest, packPopup, slogan } from './packNodes';

export default packPopup(
  'ActOfferPackPopup',
  '活动礼包',
  'gift_season',
  sprite('bg', { size: [624, 200] }),
  chest('blue'),
  slogan('slogan', '应季好礼'),
  outlined('caption', '', { at: [-284, -34], fontSize: 32, color: GOLD, ...left }),
);
