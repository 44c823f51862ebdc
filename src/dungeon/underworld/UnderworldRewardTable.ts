import { json, num, rewards, text, unread } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** The floors, counted from 1. */
export const UnderworldRewardTable = defineTable('UnderworldRewardTable', {
  id: num,
  name: text,
  power: num,
  /** Once, by hand. Only some floors have it. */
  goalReward: rewards,
  /** With the victory. */
  passReward: rewards,
  /** Each day, while it is the player's floor. */
  dailyReward: rewards,
  /** By position: lists that begin with a unit of `UnitAttrTable`. */
  monsters: json<readonly (readonly number[])[]>(),
  others: unread(2),
});
export type UnderworldRewardRow = RowOf<typeof UnderworldRewardTable>;
