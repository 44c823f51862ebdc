import type { Thing } from '../../bag/item/ItemTable';
import type { Cost } from '../../ui/common/button/ColorCostBtn';

/** What a button shows of a price: the first thing. */
export const costOf = ([first]: readonly Thing[] = []): Cost | undefined =>
  first && { kind: first[0], code: first[1], num: first[2] };
