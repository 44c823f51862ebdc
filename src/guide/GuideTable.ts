import { num, range, text, unread } from '../core/tables/columns';
import { defineTable, type RowOf } from '../core/tables/defineTable';

/** Lessons of the tutorial. Conditions are formulas with the functions of `functions/`; an empty one holds. */
export const GuideTable = defineTable('GuideTable', {
  id: num,
  _: unread(),
  /** It may begin. */
  startCond: text,
  /** The player has learnt it. */
  endCond: text,
  /** JSON: ids of `GuideStepTable`, in their order. */
  steps: text,
  /** Lower ones go first. */
  order: num,
  /** The lesson that has to be over; 0 is none. */
  pre: num,
  /** Stages of the adventure in which it makes sense. Behind them it is over. */
  stageRange: range,
});
export type GuideRow = RowOf<typeof GuideTable>;
