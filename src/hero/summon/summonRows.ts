import type { SummonPoolType } from '../../data/SummonPoolType';
import { type SummonRow, SummonTable } from './SummonTable';

/** The rows by which a pool is drawn from once, and ten times. */
export interface SummonPoolCost {
  once: SummonRow;
  ten: SummonRow;
}

/** Nothing for a pool without both. It may have several such pairs: without `subType` the first one counts. */
export function poolCostOf(kind: SummonPoolType, subType?: number): SummonPoolCost | undefined {
  const rows = SummonTable.store.getValues().toArray();
  const find = (drawCount: number, type = subType) =>
    rows.find(row => row.kind === kind && row.drawCount === drawCount && (type === undefined || row.subType === type));
  const once = find(1);
  const ten = once && find(10, once.subType);
  return ten && { once, ten };
}
