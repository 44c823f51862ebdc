import { Color } from '../../../engine/Color';
import { InputBlocker } from '../../../engine/components/InputBlocker';
import { Label } from '../../../engine/components/Label';
import { Layout } from '../../../engine/components/Layout';
import { Mask } from '../../../engine/components/Mask';
import { ScrollView } from '../../../engine/components/ScrollView';
import { comp, node, ref } from '../../../engine/prefab';
import { heroModel } from '../../../hero/model/heroModelPrefab';
import { costList } from '../../../ui/common/cost/costPrefabs';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { button, iconButton, sideButton } from '../../../ui/prefabs/buttons';
import { GOLD, INK, MUTED } from '../../../ui/prefabs/colors';
import { background, panel, titleBar } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { spine } from '../../../ui/prefabs/spine';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { ColorBlinkComponent } from '../../../ui/widgets/ColorBlinkComponent';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { costItemCell } from '../pack/costItemCell';
import { ActGiftingPackItem } from './ActGiftingPackItem';
import { memberHeads } from './memberHeads';

const PAGE = [720, 1076] as const;
const STRIP = [664, 136] as const;

const head = node(
  'head',
  { size: [PAGE[0], 150] },
  fill({ top: 0 }),
  plate('ui/common/shade'),
  node('title', { at: [-330, 32], anchor: [0, 0.5], scale: 0.8 }, comp(GameSprite)),
  memberHeads('heads', { at: [-330, -38], anchor: [0, 0.5] }),
  iconButton('helpBtn', 'ui/common/btn_help', { at: [306, 10] }),
);

/** Runs a `PackShow`. */
const show = node(
  'show',
  node(
    'display',
    { at: [-254, 50], size: [176, 190], active: false },
    plate('ui/common/shade'),
    node(
      'shine',
      { at: [0, 26], size: [128, 128] },
      plate('ui/common/chosen'),
      comp(ColorBlinkComponent, { color_1: Color.WHITE, color_2: Color.fromHex('#ffffff00'), interval: 0.25 }),
    ),
    itemIcon('item', { at: [0, 26] }, { showNum: false }),
    costList('itemPrice', { at: [0, -64] }),
  ),
  node(
    'speech',
    { at: [180, 106], size: [330, 76], active: false },
    plate('chat/ui/speech_bubble'),
    text('slogan', '', { size: [290, 56], fontSize: 24, color: INK }),
  ),
  node('gp_pop', { at: [-344, -128] }),
);

const pack = node(
  'pack',
  { size: [116, 116] },
  comp(ActGiftingPackItem, {
    touchable: true,
    packIcon: ref('packIcon', ItemIcon),
    discountBg: ref('discountBg'),
    discount: ref('discount', Label),
    img_get: ref('img_get'),
    rareEffect: ref('rareEffect'),
  }),
  itemIcon('packIcon', {}, { showNum: false }),
  spine('rareEffect', 'reward_glow', { scale: 0.5 }, 'idle'),
  node(
    'discountBg',
    { at: [-26, 46], size: [64, 30] },
    plate('ui/common/btn_small_red'),
    outlined('discount', '', { size: [58, 28], fontSize: 20 }),
  ),
  node('img_get', picture('ui/common/sold_out')),
);

const strip = node(
  'list',
  { at: [0, 84], size: STRIP },
  comp(ScrollView, { vertical: false }),
  comp(LayoutListView, { batchFrameInterval: 3 }),
  node(
    'packView',
    { size: STRIP },
    comp(Mask),
    node(
      'packs',
      { at: [-STRIP[0] / 2, 0], size: [0, STRIP[1]], anchor: [0, 0.5] },
      comp(Layout, { type: 'horizontal', resizeMode: 'container', spacingX: 14, paddingLeft: 14, paddingRight: 14 }),
      pack,
    ),
  ),
);

const shop = panel(
  'shop',
  { size: [700, 320] },
  fill({ bottom: 4 }),
  strip,
  node(
    'chosen',
    { at: [0, -74], active: false },
    itemIcon('packItem', { at: [-270, 0], scale: 0.8 }, { showNum: false, touchEnabled: true }),
    outlined('packName', '', { at: [-208, 26], size: [250, 38], fontSize: 28, color: GOLD, ...left }),
    text('limitText', '', { at: [-208, -20], fontSize: 22, color: MUTED, ...left }),
    costList('price', { at: [220, 46] }),
    button('btn_ope', '购买', { at: [220, -18] }),
  ),
);

/** Runs a `GiftPanel`. */
const giftPanel = node(
  'giftPanel',
  { size: PAGE, active: false },
  fill(),
  node('giftBackdrop', { size: PAGE }, fill(), plate('ui/common/mask'), comp(InputBlocker)),
  node(
    'giftBox',
    { size: [680, 560] },
    plate('ui/common/popup'),
    comp(InputBlocker),
    titleBar('赠礼', { at: [0, 276] }),
    iconButton('btnClose', 'ui/common/btn_close', { at: [316, 256] }),
    scrollList(
      'gifts',
      { at: [0, 116], size: [640, 196] },
      { type: 'horizontal', spacingX: 2 },
      costItemCell('choice'),
      {
        itemClassName: 'ActCostItemCell',
      },
    ),
    panel(
      'giftDetail',
      { at: [0, -136], size: [624, 240] },
      itemIcon('pickedIcon', { at: [-230, 40] }, { showNum: false }),
      outlined('pickedName', '', { at: [-150, 74], size: [420, 38], fontSize: 28, color: GOLD, ...left }),
      text('pickedDesc', '', { at: [-150, 20], size: [430, 64], fontSize: 22, ...left }),
      button('btnPreview', '礼包预览', { at: [-120, -70], color: 'blue' }),
      button('btnUse', '赠 送', { at: [120, -70], color: 'green' }),
    ),
  ),
);

export default node(
  'ActGiftingView',
  { size: PAGE },
  fill(),
  background('ui/bg/autumn_garden'),
  node(
    'ground',
    { size: [0, 0] },
    fill({ bottom: 340 }),
    heroModel('model', { at: [30, 0], scale: 1.5 }, { code: 41000409 }),
    node('giftShow', { at: [30, 130], scale: 2.4 }, comp(SpinePlayer)),
  ),
  head,
  node(
    'stage',
    { size: [PAGE[0], 300] },
    fill({ top: 156 }),
    show,
    sideButton('gift', '赠礼', 'icon/present', { at: [290, -40] }),
  ),
  shop,
  giftPanel,
);
