import { Sprite } from '../../../engine/components/Sprite';
import { comp, node, ref } from '../../../engine/prefab';
import { heroModel } from '../../../hero/model/heroModelPrefab';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { popupFrame } from '../../../ui/prefabs/frames';
import { layoutList } from '../../../ui/prefabs/lists';
import { picture } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ActLoginDayItem, DAY_GAP, DAY_SIZE } from './ActLoginDayItem';

/** 寒江 */
const HERO = 41000304;
const { width, height } = DAY_SIZE;

const day = node(
  'day',
  { size: [width, height] },
  comp(GameSprite, { type: 'sliced', sizeMode: 'custom' }),
  comp(ActLoginDayItem, {
    touchable: true,
    bg: ref('day', GameSprite),
    dayTxt: ref('dayTxt', GameLabel),
    prize: ref('prize', ItemIcon),
    itemName: ref('itemName', GameLabel),
    getImg: ref('getImg', Sprite),
  }),
  outlined('dayTxt', '', { fontSize: 24 }),
  itemIcon('prize'),
  outlined('itemName', '', { size: [width - 12, 28], fontSize: 20 }),
  node('getImg', { scale: 0.9 }, picture('ui/common/got')),
);

export default popupFrame(
  'ActDayRewardPopup',
  '七日签到',
  [660, 900],
  node('scene', { at: [0, 236], size: [596, 330] }, picture('ui/common/banner_days')),
  heroModel('hero', { at: [-130, 98], scale: 1.3 }, { code: HERO }),
  outlined('slogan', '登录七天\n天天有礼', { at: [130, 250], fontSize: 44, lineHeight: 60, color: GOLD }),
  layoutList(
    'list',
    { at: [0, -130], size: [4 * width + 3 * DAY_GAP, 0] },
    { type: 'grid', spacingX: DAY_GAP, spacingY: DAY_GAP },
    day,
    { itemComponentName: 'ActLoginDayItem' },
  ),
  button('getBtn', '领 取', { at: [0, -376] }),
);
