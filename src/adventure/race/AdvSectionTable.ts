import { num, numbers, rewards, unread } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** The stages of the contest: 1, 2, 3 … */
export const AdvSectionTable = defineTable('AdvSectionTable', {
  id: num,
  /** In `AdvChapterTable`. */
  chapter: num,
  /** What the player can claim once for passing it. */
  rewards,
  /** Whose rewards are shown along with these; 0 is none. */
  previewStage: num,
  spareLists: unread(),
  /** In `AdvWaveTable`, in the order in which they are fought. */
  waves: numbers(5),
  /** What its battles bring in. */
  drops: rewards,
  /** 0: the server fights the battles, and only the player's strikes are worked out here. Else the client fights them. */
  aiType: num,
});
