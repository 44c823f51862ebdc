import { num, text } from '../core/tables/columns';
import { defineTable, type RowOf } from '../core/tables/defineTable';

/** What is said in stories. "%name%" stands for the player's name. */
export const StoryDialogueTable = defineTable('StoryDialogueTable', {
  id: num,
  speaker: text,
  line: text,
  /** Where the speaker stands: a `Side`. 0 is a voice without a figure. */
  side: num,
  /** The speaker's skeleton, as `heroModelPath` takes it. */
  model: text,
  /** Size of the skeleton's pictures: a `SpineQualityType`. */
  quality: num,
  sound: text,
});
export type StoryDialogueRow = RowOf<typeof StoryDialogueTable>;
