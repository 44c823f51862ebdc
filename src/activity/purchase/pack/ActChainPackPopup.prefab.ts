import { heroModel } from '../../../hero/model/heroModelPrefab';
import { GOLD } from '../../../ui/prefabs/colors';
import { framedScene } from '../../../ui/prefabs/pictures';
import { left, outlined } from '../../../ui/prefabs/texts';
import { packOffer, SCENE } from './packOffer';

const HERO = 41010409;

export default packOffer(
  'ActChainPackPopup',
  '首充特惠',
  framedScene('banner', 'ui/common/banner_sunrise', { size: SCENE }),
  heroModel('hero', { at: [-150, -140], scale: 1.3 }, { code: HERO }),
  outlined('slogan', '一份更比\n一份超值', { at: [-10, 20], fontSize: 48, lineHeight: 64, color: GOLD, ...left }),
);
