import { comp, node, ref } from '../../../engine/prefab';
import { heroModel } from '../../../hero/model/heroModelPrefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { EffectIconItem } from '../../../ui/common/item/EffectIconItem';
import { effectIcon } from '../../../ui/common/item/itemPrefabs';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { popupFrame } from '../../../ui/prefabs/frames';
import { layoutList } from '../../../ui/prefabs/lists';
import { framedScene } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ActDailyClaimDayItem } from './ActDailyClaimDayItem';

/** 凌霄 */
const HERO = 41010401;

export default popupFrame(
  'ActDailyClaimPackPopup',
  '首次充值',
  [680, 930],
  framedScene('scene', 'ui/common/banner_sunrise', { at: [0, 252], size: [624, 330] }),
  heroModel('hero', { at: [-150, 112], scale: 1.3 }, { code: HERO }),
  outlined('slogan', '首充有礼\n凌霄升星', { at: [130, 270], fontSize: 44, lineHeight: 60, color: GOLD }),
  layoutList(
    'days',
    { at: [0, -118], scale: 0.85 },
    { type: 'horizontal', spacingX: 8 },
    node(
      'day',
      { size: [240, 420] },
      comp(GameSprite, { type: 'sliced', sizeMode: 'custom' }),
      comp(ActDailyClaimDayItem, {
        bg: ref('day', GameSprite),
        caption: ref('caption', GameLabel),
        rewards: ref('rewards', LayoutListView<EffectIconItem>),
        btn_get: ref('btn_get', ColorBtn),
      }),
      outlined('caption', '', { at: [0, 178], size: [220, 36], fontSize: 28 }),
      layoutList(
        'rewards',
        { at: [0, 34], size: [228, 0] },
        { type: 'grid', spacingX: 8, spacingY: 8 },
        effectIcon('reward'),
      ),
      button('btn_get', '领取', { at: [0, -160], size: [180, 70], fontSize: 30, color: 'green' }),
    ),
  ),
  button('buyBtn', '', { at: [0, -392] }),
);
