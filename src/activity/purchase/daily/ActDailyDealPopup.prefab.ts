import { RichText } from '../../../engine/components/RichText';
import { Sprite } from '../../../engine/components/Sprite';
import { comp, node, ref } from '../../../engine/prefab';
import { itemGrid } from '../../../ui/common/item/itemPrefabs';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED, PALE } from '../../../ui/prefabs/colors';
import { panel } from '../../../ui/prefabs/frames';
import { layoutList } from '../../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../../ui/prefabs/pictures';
import { left, outline, outlined, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { actPopup } from '../../view/actPage';
import { ActDailyDealDayItem } from './ActDailyDealDayItem';

const DAY = [84, 156] as const;

export default actPopup(
  'ActDailyDealPopup',
  '每日特惠',
  'daily_deal_market',
  [680, 850],
  node(
    'slogan',
    { at: [-282, 306], size: [564, 84], anchor: [0, 0.5], color: PALE },
    comp(RichText, { fontSize: 30, lineHeight: 42, maxWidth: 564 }),
    outline(),
  ),
  outlined('timeTxt', '', { at: [-282, 216], fontSize: 24, ...left }),
  layoutList(
    'days',
    { at: [0, 94] },
    { type: 'horizontal', spacingX: 6 },
    node(
      'day',
      { size: DAY },
      plate('ui/common/row'),
      comp(ActDailyDealDayItem, {
        touchable: true,
        giftImg: ref('giftImg', GameSprite),
        getImg: ref('getImg', Sprite),
        selectImg: ref('selectImg', Sprite),
        dayTxt: ref('dayTxt', GameLabel),
        tipsTxt: ref('tipsTxt', GameLabel),
        giftEffect: ref('giftEffect', SpinePlayer),
      }),
      node('selectImg', { size: DAY }, plate('ui/common/row_light_selected')),
      text('dayTxt', '', { at: [0, 56], fontSize: 22, color: GOLD }),
      node('giftEffect', { scale: 0.35 }, comp(SpinePlayer)),
      sprite('giftImg', { size: [68, 68] }),
      node('getImg', { at: [18, -16] }, picture('ui/common/tick')),
      outlined('tipsTxt', '', { at: [0, -56], fontSize: 20 }),
    ),
  ),
  panel('deal', { at: [0, -116], size: [624, 232] }),
  outlined('dealName', '', { at: [0, -34], fontSize: 28, color: GOLD }),
  itemGrid('rewards', { at: [0, -130], room: 1.3 }),
  text('hint', '', { at: [0, -266], fontSize: 24, color: MUTED }),
  node(
    'fullPriceNode',
    { at: [0, -266] },
    text('fullPrice', '', { fontSize: 24, color: MUTED }),
    node('strike', { size: [136, 3], color: '#ff7955' }, plate('ui/common/white')),
  ),
  button('getBtn', '', { at: [0, -338] }),
);
