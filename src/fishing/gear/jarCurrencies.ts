import type { Priced } from '../../ui/common/cost/CostList';
import { EssenceGearTable } from '../fishingTables';

/** What jars grow by, up to their first break-through. */
export function jarCurrencies(): Priced[] {
  const found: Priced[] = [];
  for (const { cost, breakCost } of EssenceGearTable.store.getValues()) {
    for (const price of [cost, breakCost]) {
      const thing = price?.entites.first();
      if (thing) found.push([thing.kind, thing.code]);
    }
    if (breakCost) break;
  }
  return found;
}
