import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import type { PayOrder } from './PayOrder';

/** What the player buys for money. It announces `RechargeEventType`. */
@RegisterClass('PayGoodsModule')
export class PayGoodsModule extends BaseManager {
  static get Ins() {
    return single(PayGoodsModule);
  }

  /** One at a time. */
  currentOrder?: PayOrder;
}
