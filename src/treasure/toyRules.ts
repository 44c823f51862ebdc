import { listOf } from '../core/base/readJson';
import { configOf } from '../core/tables/configOf';
import { derived } from '../core/tables/derived';
import { steps } from '../core/tables/steps';
import { SkillTable } from '../data/tables/SkillTable';
import type { ToyRecord } from '../net/records/ToyRecord';
import { type BreakNeed, ToyExtTable, ToyListTable, ToySoulLevelTable, ToyTable } from './toyTables';

// What the tables alone say about treasures. The game servers go by the same rules.

// ---------------------------------------------------------------- random attributes

const reforgeLimit = configOf<readonly number[]>('ToyReforgeLimit', []);
const slotStars = configOf<readonly (readonly [slot: number, stars: number])[]>('ToyAttrSlotStars', []);
const SLOTS = 5;

/** Its quality and its stars are high enough for random attributes. */
export function isReforgeable(code: number): boolean {
  const row = ToyTable.get(code);
  const [quality, stars = 0] = reforgeLimit();
  return row !== undefined && quality !== undefined && row.quality >= quality && row.stars >= stars;
}

/** How many random attributes a treasure may have. A slot counts when it and all before it are open. */
export function attrSlotCount(code: number): number {
  const stars = ToyTable.get(code)?.stars ?? 0;
  const needed = new Map(slotStars());
  let count = 0;
  while (count < SLOTS && stars >= (needed.get(count + 1) ?? Number.POSITIVE_INFINITY)) count++;
  return count;
}

/** How many stars open a slot. */
export const starsForSlot = (slot: number): number | undefined => new Map(slotStars()).get(slot);

/** The most that a random attribute can come to. */
export const attrCeiling = (entryId: number): number =>
  Math.max(0, ...listOf(ToyExtTable.get(entryId)?.rollRanges).map(([, [, high]]) => high));

/** From this grade on they can be refined. At the top of grade 6 an attribute goes over into grade 7, where it ends. */
export const REFINE_GRADE = 6;
export const LAST_GRADE = 7;

export function isRefinable({ entryId, attrValue }: { entryId: number; attrValue: number | bigint }): boolean {
  const { grade = 0 } = ToyExtTable.get(entryId) ?? {};
  return grade === REFINE_GRADE || (grade === LAST_GRADE && attrValue < attrCeiling(entryId));
}

// ---------------------------------------------------------------- soul casting

const soulLevels = steps(ToySoulLevelTable, ({ level }) => level).at;
const breaks = steps(ToyListTable, ({ id }) => id).at;

type Level = Pick<ToyRecord, 'code' | 'level'>;
type Stars = Pick<ToyRecord, 'code' | 'stars'>;

/** Of its soul level, or of the next one. */
export const soulLevelRow = ({ code, level }: Level, next = false) =>
  soulLevels(code, level) && soulLevels(code, level + Number(next));

/** Of its last breakthrough, or of the next one. */
export const breakRow = ({ code, stars }: Stars, next = false) =>
  breaks(code, stars) && breaks(code, stars + Number(next));

export const breakRowAfter = (code: number, stars: number) => breaks(code, stars + 1);

/** What soul casting asks for next: nothing after the last breakthrough. */
export function nextSoulStep(toy: Level & Stars): 'level' | 'break' | undefined {
  const next = breakRow(toy, true);
  if (!next) return undefined;
  return next.level === toy.level ? 'break' : 'level';
}

/** A treasure of that code would do for one of the needs. */
export function matchesMaterial(needs: readonly BreakNeed[] | undefined, { code }: { code: number }): boolean {
  const row = ToyTable.get(code);
  return listOf(needs).some(([wanted, stars]) => wanted === row?.materialClass && stars === row.stars);
}

/** So many treasures in all, whichever need each of them is for. */
export const materialCount = (needs: readonly BreakNeed[] | undefined): number =>
  listOf(needs).reduce((sum, [, , num]) => sum + num, 0);

/** What a soul level costs: the first price there is. */
export const soulCastCostItems = derived(
  ToySoulLevelTable,
  rows => [...rows.getValues()].map(({ cost }) => listOf(cost)).find(({ length }) => length) ?? [],
);

// ---------------------------------------------------------------- skills

/** Of a treasure with so many breakthroughs, some of which raise it. */
export function skillOf({ code, stars }: Stars): number | undefined {
  const own = listOf(ToyTable.get(code)?.skills).findLast(id => SkillTable.get(id));
  const raised = Array.from({ length: stars + 1 }, (_, id) => listOf(breaks(code, id)?.skills)[0]).findLast(Boolean);
  return own && (raised ?? own);
}
