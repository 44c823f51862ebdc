import type { Thing } from '../../bag/item/ItemTable';
import { listOf, readJson } from '../../core/base/readJson';
import { ConfigTable } from '../../core/tables/ConfigTable';
import type { CostEntry } from '../../ui/common/cost/CostList';

/** One of the game's global prices. */
export const priceOf = (key: string): readonly Thing[] => listOf(readJson<Thing[]>(ConfigTable.get(key)?.param, key));

/** Each thing once, for a `CostList` that shows how many the player has. */
export function materialsIn(prices: readonly Thing[]): CostEntry[] {
  const codes = prices.map(([, code]) => code);
  return prices.filter(([, code], i) => codes.indexOf(code) === i).map(([kind, code]) => [kind, code]);
}
