import { Toggle } from '../../engine/components/Toggle';
import { comp, node, ref } from '../../engine/prefab';
import { CostItemIcon } from '../../ui/common/cost/CostItemIcon';
import { costIcon } from '../../ui/common/cost/costPrefabs';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { button } from '../../ui/prefabs/buttons';
import { INK, MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { picture, plate } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ShopAutoBuyItem } from './ShopAutoBuyItem';

const WIDTH = 590;

const cell = node(
  'goodsCell',
  { size: [WIDTH, 126] },
  plate('ui/common/row_light'),
  comp(ShopAutoBuyItem, {
    icon: ref('goodsIcon', ItemIcon),
    nameLabel: ref('goodsName', GameLabel),
    price: ref('costBar', CostItemIcon),
    toggle: ref('choose', Toggle),
    discount: ref('discount'),
    discountLabel: ref('discountText', GameLabel),
  }),
  itemIcon('goodsIcon', { at: [-226, 0], scale: 0.9 }, { touchEnabled: true }),
  text('goodsName', '', { at: [-160, 28], size: [260, 36], ...left, fontSize: 26, color: INK }),
  costIcon('costBar', { at: [-160, -24], anchor: [0, 0.5] }),
  node(
    'discount',
    { at: [130, 0], size: [86, 42] },
    plate('ui/common/btn_small_red'),
    outlined('discountText', '', { at: [0, 2], size: [72, 30], fontSize: 22 }),
  ),
  node(
    'choose',
    { at: [234, 0], size: [90, 90] },
    comp(Toggle, { checkMark: ref('chooseMark') }),
    node('box', { size: [44, 44] }, picture('ui/common/checkbox'), node('chooseMark', picture('ui/common/tick'))),
  ),
);

export default popupFrame(
  'ShopAutoBuyPopup',
  '自动购买',
  [650, 980],
  text('hint', '勾选的商品每天上架时自动购买一件', { at: [0, 404], fontSize: 24, color: MUTED }),
  scrollList('goods', { at: [0, 10], size: [WIDTH, 736] }, { type: 'vertical', spacingY: 8 }, cell, {
    itemClassName: 'ShopAutoBuyItem',
  }),
  button('cancelBtn', '取消', { at: [-140, -420] }),
  button('confirmBtn', '确定', { at: [140, -420], color: 'green' }),
);
