import { Logger } from '../log/Logger';
import { type BuyCostRow, BuyCostTable } from '../tables/BuyCostTable';
import { ConfigTable } from '../tables/ConfigTable';

export class ConfigUtil {
  /** A global value, as a number where the table says that it is one. */
  static getConfig<T extends number | string = number>(key: string): T | undefined {
    const row = ConfigTable.get(key);
    if (!row) Logger.error(`ConfigTable has no ${key}`);
    return (row?.paramKind === 0 ? Number(row.param) : row?.param) as T | undefined;
  }

  /** What the next purchase costs after `count` of them. Beyond the last price it stays the same. */
  static getBuyCost(kind: number | null | undefined, count = 0): BuyCostRow | undefined {
    if (!kind) return undefined;
    const prices = BuyCostTable.store.getValues().filter(row => row.kind === kind);
    return prices.get(prices.findIndex(row => row.num === count + 1)) ?? prices.get(prices.length - 1) ?? undefined;
  }
}
