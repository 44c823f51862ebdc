import { chest } from './packNodes';
import { tabGiftPopup } from './tabGiftPopup';

export default tabGiftPopup('ActTabGiftPopup', '限时礼包', 'gift_market', chest('gold'));
