import { RegisterClass } from '../../core/base/RegisterClass';
import { Dictionary } from '../../core/collections/Dictionary';
import type { ShopType } from './ShopType';

/** What the player's device remembers of the shops. */
@RegisterClass('ShopCacheVo')
export class ShopCacheVo {
  /** By shop: the date on which the player looked at it last. */
  seenDays = new Dictionary<ShopType, string>();
}
