import type { Thing } from '../../../bag/item/ItemTable';
import { toast } from '../../../core/open/toast';
import { ResPath } from '../../../core/res/ResPath';
import { BtnColor } from '../../../data/BtnColor';
import { GoodsState } from '../../../data/GoodsState';
import { PayGoodsModule } from '../../../player/recharge/PayGoodsModule';
import type { ActRewardRow } from '../../view/ActRewardStateItem';

/** The dearer, the finer: by price in yuan. */
const grounds: { readonly [price: number]: string | undefined } = {
  6: 'row_cyan',
  30: 'row_green',
  68: 'row_blue',
  98: 'row_purple',
  128: 'row_orange',
  328: 'row_red',
  648: 'row_gold',
};

/** A pack that is sold for money, `times` of `limit` by now. */
export function packRow(
  goodsId: number,
  rewards: readonly Thing[],
  times: number,
  limit: number,
  pay: () => void,
): ActRewardRow {
  const goods = PayGoodsModule.Ins.getGoods(goodsId);
  const ground = goods && grounds[goods.price];
  const row = {
    id: goodsId,
    title: goods && `${goods.price}元礼包`,
    rewards,
    tip: `${times}/${limit}`,
    bg: ground && ResPath.commonPath(ground),
  };
  if (times >= limit) {
    return { ...row, status: GoodsState.HASBUY, btnText: '已购买', btnFunc: () => toast.show('已购买') };
  }
  const button = goods
    ? { btnText: PayGoodsModule.Ins.priceText(goodsId) }
    : { btnText: '购买', btnColor: BtnColor.GRAY };
  return { ...row, ...button, status: GoodsState.CANBUY, btnFunc: pay };
}
