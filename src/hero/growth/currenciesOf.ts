import type { CostEntry, Priced } from '../../ui/common/cost/CostList';

/** How much the player has of what these prices take: each thing once, with the way to more of it. */
export function currenciesOf(prices: readonly Priced[]): CostEntry[] {
  const kinds = new Map(prices.map(([kind, code]) => [code, kind]));
  return [...kinds].sort(([a], [b]) => a - b).map(([code, kind]) => [kind, code, true]);
}
