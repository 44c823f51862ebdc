import { json, num, numbers, rewards, text, unread } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** The caves, in the order of their tabs. */
export const DemonCaveTable = defineTable('DemonCaveTable', {
  code: num,
  /** Monday 1 to Sunday 7. */
  openDays: numbers(3),
  /** In `DemonCaveStageTable`, one after the other. */
  stageL: numbers(8),
  /** In the folder of the caves' pictures. */
  picture: text,
  caveName: text,
});
export type DemonCaveRow = RowOf<typeof DemonCaveTable>;

/** [a unit in `UnitAttrTable`]. Empty: nobody stands there. */
const monster = json<readonly number[]>();

export const DemonCaveStageTable = defineTable('DemonCaveStageTable', {
  code: num,
  /** Of the first victory: lists that begin with [kind, code, amount, chance in ten-thousandths]. */
  drops: json<readonly (readonly (readonly number[])[])[]>(),
  /** Each time after that. */
  sweepRewards: rewards,
  monster1: monster,
  monster2: monster,
  monster3: monster,
  monster4: monster,
  monster5: monster,
  others: unread(2),
  picture: text,
  power: num,
  stageName: text,
  /** Stages of the adventure that the player must have passed. */
  needStage: num,
});
export type DemonCaveStageRow = RowOf<typeof DemonCaveStageTable>;
