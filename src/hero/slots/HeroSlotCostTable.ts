import type { Thing } from '../../bag/item/ItemTable';
import { json, num } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** What the next hero slot costs. */
export const HeroSlotCostTable = defineTable('HeroSlotCostTable', {
  /** Open slots less one. */
  level: num,
  /** For those who can't pay `unlockCost`. */
  backupCost: json<readonly Thing[]>(),
  unlockCost: json<readonly Thing[]>(),
});
