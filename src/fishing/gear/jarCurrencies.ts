import type { ItemEntity } from '../../net/entity/ItemEntity';
import { EssenceGearTable } from '../fishingTables';

/** What jars grow by, up to their first break-through. */
export function jarCurrencies(): (readonly [kind: number, code: number])[] {
  const found = new Map<number, number>();
  const note = (thing: ItemEntity | null | undefined) => thing && found.set(thing.code, thing.kind);
  for (const { cost, breakCost } of EssenceGearTable.store.getValues()) {
    note(cost?.entites.first());
    note(breakCost?.entites.first());
    if (breakCost) break;
  }
  return [...found].sort(([a], [b]) => a - b).map(([code, kind]) => [kind, code]);
}
