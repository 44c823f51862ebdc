import { chest, packPopup, slogan } from './packNodes';

export default packPopup(
  'ActLimitedGiftPopup',
  '限时特惠',
  'gift_sunset',
  chest('red'),
  slogan('slogan', '机缘天降\n过时不候'),
);
