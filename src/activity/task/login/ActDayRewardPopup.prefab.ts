import { heroModel } from '../../../hero/model/heroModelPrefab';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { popupFrame } from '../../../ui/prefabs/frames';
import { framedScene } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { dayRewards } from './dayRewardsPrefab';

/** 寒江 */
const HERO = 41000304;
export default popupFrame(
  'ActDayRewardPopup',
  '七日签到',
  [660, 900],
  framedScene('scene', 'ui/common/banner_days', { at: [0, 236], size: [596, 330] }),
  heroModel('hero', { at: [-130, 98], scale: 1.3 }, { code: HERO }),
  outlined('slogan', '登录七天\n天天有礼', { at: [130, 250], fontSize: 44, lineHeight: 60, color: GOLD }),
  dayRewards('list', { at: [0, -130] }),
  button('getBtn', '领 取', { at: [0, -376] }),
);
