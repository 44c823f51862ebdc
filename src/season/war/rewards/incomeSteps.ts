import { QualifyingTierTable, type TierRow } from '../qualifyingTables';
import { hourly } from '../seasonWarRules';
import type { IncomeStep } from './QualifyingIncomeItem';

const perHour = (tier: TierRow) =>
  (tier.incomeReward?.entites.toArray() ?? []).map(({ kind, code, num }) => ({ kind, code, num: hourly(num, tier) }));

/** The tiers from which on the income is higher, and the first of each group. `own` is the player's tier level. */
export function incomeSteps(own: number): IncomeStep[] {
  const tiers = QualifyingTierTable.store.getValues().toArray();
  const steps = tiers.flatMap((tier, i) => {
    const before = tiers[i - 1];
    const reward = perHour(tier);
    const known = before ? perHour(before) : [];
    const hasRisen = reward.some(({ code, num }) => num > (known.find(each => each.code === code)?.num ?? 0));
    return hasRisen || tier.rankNo !== before?.rankNo ? { level: tier.code, reward, isOwn: false } : [];
  });
  const current = steps.findLast(({ level }) => level <= own);
  if (current) current.isOwn = true;
  return steps;
}
