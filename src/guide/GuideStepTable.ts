import { num, point, text } from '../core/tables/columns';
import { defineTable, type RowOf } from '../core/tables/defineTable';

/** What the tutorial asks the player to do, one thing after the other. Formulas as in `GuideTable`. */
export const GuideStepTable = defineTable('GuideStepTable', {
  id: num,
  /** It can be shown now. */
  startCond: text,
  /** It is done. */
  endCond: text,
  /** Gives the shape that the player may touch. */
  targetFormula: text,
  /** Runs each time that the step is shown. */
  actionFormula: text,
  /** `GuideLockType` */
  lockBits: num,
  /** From 1 to 3: a hand points at the target. */
  handType: num,
  /** The step is this story. */
  storyId: num,
  /** By which the target is moved. */
  offset: point,
  /** JSON: whether it is shown, the text, and where its box lies, seen from the target. */
  tip: text,
});
export type GuideStepRow = RowOf<typeof GuideStepTable>;
