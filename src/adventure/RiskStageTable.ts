import { num, numbers, rewards, unread } from '../core/tables/columns';
import { defineTable } from '../core/tables/defineTable';

/** The stages of the adventure. After each comes the one with the next id; behind the last row it ends. */
export const RiskStageTable = defineTable('RiskStageTable', {
  id: num,
  chapter: unread(),
  /** What the player can claim once for passing it. */
  rewards,
  /** Whose rewards are shown along with these; 0 is none. */
  previewStage: num,
  spareLists: unread(),
  /** In `WaveTable`, in the order in which they are fought. */
  waves: numbers(7),
  /** What its battles bring in. */
  drops: rewards,
  /** 0: the server fights the battles, and only the player's strikes are worked out here. Else the client fights them. */
  aiType: num,
  /** What the lucky draw gives on this stage. */
  goldValue: num,
});
