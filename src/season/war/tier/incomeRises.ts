import type { TierRow } from '../qualifyingTables';
import { hourly } from '../seasonWarRules';

export interface IncomeRise {
  icon: string;
  before: number;
  after: number;
}

/** What the player gets in an hour, before and after a change of tier; nothing when none of it has risen. */
export function incomeRises(before: TierRow, after: TierRow): IncomeRise[] {
  if (!before.incomeCap || !after.incomeCap) return [];
  const old = before.incomeReward?.entites.toArray() ?? [];
  const rises = (after.incomeReward?.entites.toArray() ?? []).map(({ code, kind, num, icon }) => ({
    icon,
    before: hourly(old.find(each => each.code === code && each.kind === kind)?.num ?? 0, before),
    after: hourly(num, after),
  }));
  return rises.some(rise => rise.after > rise.before) ? rises : [];
}
