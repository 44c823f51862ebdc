import { ResPath } from '../../core/res/ResPath';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { costButton } from '../../ui/prefabs/buttons';
import { plate } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { ShopWareItem } from './ShopWareItem';

/** A `ShopWareItem`. */
export const wareCell = (name: string): PrefabNode =>
  node(
    name,
    { size: [218, 280] },
    plate('ui/common/panel'),
    comp(ShopWareItem, {
      icon: ref('wareIcon', ItemIcon),
      nameLabel: ref('wareName', GameLabel),
      buyBtn: ref('buyBtn', ColorCostBtn),
      discount: ref('discount'),
      discountLabel: ref('discountText', GameLabel),
      effect: ref('shine'),
    }),
    node(
      'shine',
      { at: [0, 62], scale: 0.72 },
      comp(SpinePlayer, { source: ResPath.effectPath('shop_shine_gold'), defaultAction: 'idle' }),
    ),
    itemIcon('wareIcon', { at: [0, 62] }, { touchEnabled: true }),
    outlined('wareName', '', { at: [0, -15], size: [204, 46], fontSize: 24 }),
    costButton('buyBtn', '', { at: [0, -84], size: [184, 96], fontSize: 24 }),
    node(
      'discount',
      { at: [-68, 118], size: [86, 42] },
      plate('ui/common/btn_small_red'),
      outlined('discountText', '', { at: [0, 2], size: [72, 30], fontSize: 22 }),
    ),
  );
