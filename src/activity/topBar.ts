import type { CostListData, Priced } from '../ui/common/cost/CostList';

/** Above an activity in its hall: how many the player has of what it costs. */
export const topBarOf = (...prices: readonly (Priced | undefined)[]): CostListData => ({
  data: prices.flatMap(price => (price ? [[price[0], price[1], false] as const] : [])),
  gap: 35,
});
