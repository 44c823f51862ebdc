import type { Thing } from '../../bag/item/ItemTable';

/** A score and what reaching it brings; shown is the first thing. */
export type ScoreMark = readonly [reserved: unknown, mark: number, rewards: readonly Thing[]];

/** The player can still win something: the red dot of such games. */
export const hasMarkAhead = (marks: readonly ScoreMark[] = [], best = 0): boolean =>
  marks.some(([, mark]) => mark > best);
