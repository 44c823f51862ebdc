import type { Thing } from '../../bag/item/ItemTable';
import type { CostEntry } from '../../ui/common/cost/CostList';

/** Each thing once, for a `CostList` that shows how many the player has. */
export function materialsIn(prices: readonly Thing[]): CostEntry[] {
  const codes = prices.map(([, code]) => code);
  return prices.filter(([, code], i) => codes.indexOf(code) === i).map(([kind, code]) => [kind, code]);
}
