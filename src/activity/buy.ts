import { toast } from '../core/open/toast';
import { PayGoodsModule } from '../player/recharge/PayGoodsModule';
import { PayKind } from '../player/recharge/PayOrder';
import { RechargeModule } from '../player/recharge/RechargeModule';
import { ActModule } from './ActModule';

/** What the server wants to know of a purchase. */
interface PurchaseOptions {
  /** Of activities whose id the server wants as a text. */
  actCode?: string;
  /** Which of its products the activity sells. Some say so only in the order's own code. */
  code?: number | string;
  productName?: string;
  reward?: unknown;
}

/**
 * The player pays for something that an activity sells. A push brings what they get, and the activity's new data. The
 * order itself names the product, too, unless `orderCode` says otherwise.
 */
export function buy(actId: number, goodsId: number, product: PurchaseOptions, orderCode = String(product.code)): void {
  const goods = PayGoodsModule.Ins.getGoods(goodsId);
  const options = { actCode: actId, ...product };
  if (!goods) toast.show('找不到商品信息');
  else if (!ActModule.Ins.isOpen(actId)) toast.show('活动已结束');
  else RechargeModule.Ins.requestPay(goods, PayKind.Activity, orderCode, JSON.stringify(options), options);
}
