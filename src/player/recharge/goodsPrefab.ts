import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { GOLD, INK } from '../../ui/prefabs/colors';
import { row } from '../../ui/prefabs/layouts';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { RechargeGoodsItem } from './RechargeGoodsItem';

const SIZE = [324, 268] as const;

/** A `RechargeGoodsItem`: what one gets, large, and below it the price. All of it is the button. */
export const goodsCell = (name: string): PrefabNode =>
  node(
    name,
    { size: SIZE },
    plate('ui/common/row_light'),
    comp(ScaleButton, { Scale: 0.96 }),
    comp(RechargeGoodsItem, {
      picture: ref('goodsPicture', GameSprite),
      bonus: ref('bonus'),
      bonusText: ref('bonusText', GameLabel),
      currency: ref('currency', GameSprite),
      amount: ref('amount', GameLabel),
      price: ref('price', GameLabel),
      priceIcon: ref('priceIcon', GameSprite),
    }),
    sprite('goodsPicture', { at: [0, 20], size: [192, 128] }),
    node(
      'gained',
      { at: [0, 104], size: [0, 44] },
      row(6),
      sprite('currency', { size: [40, 40] }),
      text('amount', '', { fontSize: 36, color: INK }),
    ),
    node(
      'bonus',
      { at: [0, -56], size: [220, 32] },
      plate('ui/common/bar_red'),
      outlined('bonusText', '', { at: [0, 1], size: [184, 28], fontSize: 20, color: GOLD }),
    ),
    node(
      'pay',
      { at: [0, -102], size: [264, 52] },
      plate('ui/common/btn_green'),
      sprite('priceIcon', { at: [-106, 2], size: [36, 36], active: false }),
      outlined('price', '', { at: [0, 2], size: [172, 40], fontSize: 30 }),
    ),
  );
