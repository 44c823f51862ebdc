import type { CostListData } from '../ui/common/cost/CostList';

type Price = readonly [kind: number, code: number, ...amount: unknown[]];

/** Above an activity in its hall: how many the player has of what it costs. */
export const topBarOf = (...prices: readonly (Price | undefined)[]): CostListData => ({
  data: prices.flatMap(price => (price ? [[price[0], price[1], false] as const] : [])),
  gap: 35,
});
