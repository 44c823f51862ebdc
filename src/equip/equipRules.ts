import type { Thing } from '../bag/item/ItemTable';
import { readJson } from '../core/base/readJson';
import { ConfigTable } from '../core/tables/ConfigTable';
import type { RowOf } from '../core/tables/defineTable';
import { derived } from '../core/tables/derived';
import { EquipLevelTable, EquipStrengthenTable, EquipSuitTable } from '../data/tables/equipTables';
import type { Equip } from '../net/records/Equip';

// What the tables alone say about equipment. The game servers go by the same rules.

type Piece = Pick<Equip, 'code' | 'level' | 'sectionLevel'>;
type Attrs = readonly (readonly [id: number, value: number])[];
type LevelRow = RowOf<typeof EquipStrengthenTable>;
type GradeRow = RowOf<typeof EquipLevelTable>;

// ---------------------------------------------------------------- levels

const levelRows = derived(EquipStrengthenTable, rows => {
  const codes = new Map<number, Map<number, LevelRow>>();
  for (const row of rows.getValues()) codes.set(row.code, (codes.get(row.code) ?? new Map()).set(row.level, row));
  return codes;
});

export const getLevelRow = (code: number, level: number): LevelRow | undefined => levelRows().get(code)?.get(level);

/** Of the table; 0 without one. */
export const maxEquipLevel = derived(EquipStrengthenTable, rows =>
  Math.max(0, ...[...rows.getValues()].map(({ level }) => level)),
);

/** Kind and code of what all levels and grades cost. */
const costItem = derived(
  ConfigTable,
  () =>
    readJson<readonly [kind: number, code: number]>(ConfigTable.get('equipCostItem')?.param, 'equipCostItem') ?? [0, 0],
);

/** For all levels behind the first one, up to the other. */
export function levelsCost(code: number, from: number, to: number): Thing[] {
  const [kind, item] = costItem();
  let sum: number | undefined;
  for (let level = from + 1; level <= to; level++) {
    const row = getLevelRow(code, level);
    if (row) sum = (sum ?? 0) + row.costs;
  }
  return sum === undefined ? [] : [[kind, item, sum]];
}

/** To that level from the one below. */
export const strengthenCost = (code: number, level: number): Thing[] => levelsCost(code, level - 1, level);

// ---------------------------------------------------------------- grades

const gradeRows = derived(EquipLevelTable, rows => {
  const grades = new Map<string, GradeRow>();
  for (const row of rows.getValues()) grades.set(`${row.code}:${row.level}`, row);
  return grades;
});

export const getGradeRow = (code: number, grade: number): GradeRow | undefined => gradeRows().get(`${code}:${grade}`);

/** The level at which a piece of the grade is due for the next one; 0 when there is none. */
export const nextGradeLevel = (code: number, grade: number): number => getGradeRow(code, grade + 1)?.equipLevel ?? 0;

/** The highest level of a piece at its grade, whatever the player's own level is. */
export const gradeLevelCap = (code: number, grade: number): number => nextGradeLevel(code, grade) || maxEquipLevel();

/** The next thing that the piece needs is the next grade, which also brings the next level. */
export const isAtGradeUp = ({ code, level, sectionLevel }: Piece): boolean =>
  level === nextGradeLevel(code, sectionLevel);

/** As much as the level that comes with it. */
export function advanceCost(code: number, grade: number): Thing[] {
  const level = nextGradeLevel(code, grade);
  return level ? strengthenCost(code, level + 1) : [];
}

// ---------------------------------------------------------------- suits

/** What several pieces of one grade give, by grade; the smallest number of pieces first. */
export const suitMap = derived(EquipSuitTable, rows => {
  const suits = new Map<number, { needNum: number; attrs: Attrs }[]>();
  for (const { kind, num, suitAttrs = [] } of rows.getValues()) {
    suits.set(kind, [...(suits.get(kind) ?? []), { needNum: num, attrs: suitAttrs }]);
  }
  for (const tiers of suits.values()) tiers.sort((a, b) => a.needNum - b.needNum);
  return suits;
});

export const hasSuit = (grade: number): boolean => suitMap().has(grade);
