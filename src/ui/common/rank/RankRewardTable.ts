import { json, num, text, unread } from '../../../core/tables/columns';
import { defineTable, type RowOf } from '../../../core/tables/defineTable';

type Triple = readonly [kind: number, code: number, num: number];

/** What the places of a ranking get. */
export const RankRewardTable = defineTable('RankRewardTable', {
  id: num,
  /** Rank type. */
  kind: num,
  /** The settlement period that it is for; 0 for all. */
  refreshDt: num,
  /** From the best place to the worst. */
  rankUpper: num,
  rankLower: num,
  rewards: json<Triple[]>(),
  jump: text,
  name: text,
  param9: unread(),
  extraRewards: json<Triple[]>(),
  /** Only while the condition holds. */
  condRewards: json<Triple[]>(),
  rewardCondition: text,
  moreRewards: json<Triple[]>(),
});

export type RankRewardRow = RowOf<typeof RankRewardTable>;
