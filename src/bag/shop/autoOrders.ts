import { ShopModule } from './ShopModule';
import type { Ware } from './wares';

interface Order {
  id: number;
  num: number;
  grid: number;
}

/** One of each of the chosen goods, as long as the player's money lasts. */
export function autoOrders(wares: readonly Ware[], chosen: readonly number[]): Order[] {
  const budget = new Map<string, number>();
  const orders: Order[] = [];
  for (const { row, grid, buyNum } of wares) {
    const price = row.costList?.entites.first();
    const currency = price ? `${price.kind}:${price.code}` : '';
    const money = budget.get(currency) ?? price?.hasNum ?? 0;
    const cost = price?.num ?? 0;
    const isWanted = chosen.includes(row.id) && !orders.some(({ id }) => id === row.id);
    if (!isWanted || money < cost || ShopModule.Ins.getLimit(row.id) <= buyNum) continue;
    budget.set(currency, money - cost);
    orders.push({ id: row.id, num: 1, grid });
  }
  return orders;
}
