import type { Thing } from '../../bag/item/ItemTable';
import { json, num } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** Rewards for points in the handbook, in ascending order. */
export const StarExpRewardTable = defineTable('StarExpRewardTable', {
  /** The points that it takes. */
  id: num,
  rewards: json<readonly Thing[]>(),
});
