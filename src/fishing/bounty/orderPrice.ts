import type { Thing } from '../../bag/item/ItemTable';
import { priceOf } from '../../bag/item/priceOf';

/** Of another order; only the first thing counts. */
export const orderPrice = (): readonly Thing[] => priceOf('FishBountyRefreshCost').slice(0, 1);
