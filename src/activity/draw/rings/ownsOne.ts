import type { Thing } from '../../../bag/item/ItemTable';
import { EntityFactory } from '../../../net/entity/EntityFactory';

/** There is something to draw with. */
export const ownsOne = (price: Thing | undefined): boolean =>
  price !== undefined && EntityFactory.Ins.checkCost([[price[0], price[1], 1]]);
