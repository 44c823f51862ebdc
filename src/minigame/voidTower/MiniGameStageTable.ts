import { json, num, numbers, rewards, text } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** Layers of the void tower, from the lowest up: their ids and those of the chapters run from 1 without gaps. */
export const MiniGameStageTable = defineTable('MiniGameStageTable', {
  id: num,
  chapterName: text,
  chapterId: num,
  name: text,
  /** Of the adventure. The player has to be there first. */
  unlockStage: num,
  rewards,
  /** On the chapter's map. */
  pos: numbers(2),
  /** Of the rhythm game: see `wavesOf`. */
  gameArgs: json<readonly [noteCount: number, groupCount: number, speed: number]>(),
});
export type MiniGameStageRow = RowOf<typeof MiniGameStageTable>;
