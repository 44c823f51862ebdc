import { costs, num, rewards } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** What the talisman points bring, one after the other. Behind the last one it begins anew. */
export const TalismanMilestoneTable = defineTable('TalismanMilestoneTable', {
  /** From 1. */
  code: num,
  /** The points that it takes. */
  consume: costs,
  reward: rewards,
});
export type TalismanMilestoneRow = RowOf<typeof TalismanMilestoneTable>;
