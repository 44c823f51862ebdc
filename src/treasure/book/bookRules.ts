import type { Thing } from '../../bag/item/ItemTable';
import { listOf } from '../../core/base/readJson';
import { derived } from '../../core/tables/derived';
import {
  CelestialBookGradeTable,
  CelestialBookLevelTable,
  CelestialBookStarTable,
  CelestialBookTable,
} from './bookTables';

// What the tables alone say about celestial books. The game servers go by the same rules.

/** How far somebody is who has taken so many steps: the overall level, and where in it. */
export function progressOf(steps: number): { level: number; done: number; times: number; stepExp: number } {
  const rows = CelestialBookGradeTable.store.getValues().toArray();
  let [at, done] = [0, steps];
  while (at < rows.length - 1 && done >= rows[at]!.times) done -= rows[at++]!.times;
  const { level = 0, times = 0, stepExp = 0 } = rows[at] ?? {};
  return { level, done, times, stepExp };
}

export const levelOfExp = (steps: number): number => progressOf(steps).level;

/** Of so many steps behind that one, thing by thing; nothing when there aren't so many. */
export function stepsCost(step: number, count: number): Thing[] {
  const costs = Array.from({ length: count }, (_, i) => listOf(CelestialBookLevelTable.get(step + i)?.cost));
  return costs.every(cost => cost.length) ? costs.flat() : [];
}

const starRows = derived(
  CelestialBookStarTable,
  rows => new Map(rows.getValues().map(row => [`${row.code}:${row.id}`, row])),
);

export const starRow = (code: number, star: number) => starRows().get(`${code}:${star}`);

/** What the book can do with so many stars, and the overall level at which it does. */
export function skillsOfBook(code: number, star: number): { skillId: number; level: number }[] {
  const levels = listOf(CelestialBookTable.get(code)?.unlockLevels);
  return listOf(starRow(code, star)?.skillIds).map((skillId, i) => ({ skillId, level: levels[i] ?? 0 }));
}
