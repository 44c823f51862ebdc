import { GOLD } from '../../../ui/prefabs/colors';
import { framedScene } from '../../../ui/prefabs/pictures';
import { spine } from '../../../ui/prefabs/spine';
import { left, outlined } from '../../../ui/prefabs/texts';
import { packOffer, SCENE } from './packOffer';

export default packOffer(
  'ActValuePackPopup',
  '幸运礼包',
  framedScene('banner', 'ui/common/banner_night_luck', { size: SCENE }),
  spine('spine3', 'lamp_gold', { at: [-150, 0], scale: 2 }, 'idle'),
  spine('spine2', 'gold_light', { at: [-150, 20], scale: 1.2 }, 'idle2'),
  spine('spine1', 'chest_gold', { at: [-150, -120], scale: 1.1 }),
  outlined('slogan', '今日好运', { at: [0, 90], fontSize: 50, color: GOLD, ...left }),
  outlined('price_1', '', { at: [0, 10], fontSize: 44, ...left }),
  outlined('timeTxt', '', { at: [0, -70], fontSize: 26, ...left }),
);
