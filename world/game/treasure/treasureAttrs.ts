import { attrSlotCount } from '../../../src/treasure/toyRules';
import { ToyExtTable } from '../../../src/treasure/toyTables';

/** One of the random attributes of a treasure. */
export interface RandomAttr {
  readonly isLock: boolean;
  /** In `ToyExtTable`. */
  readonly entryId: number;
  readonly attrValue: number;
}

/** By slot, from 1. */
export type RandomAttrs = Readonly<Record<number, RandomAttr>>;

/** Of the grades 1 to 6, one on top of the other. The last grade comes only by refining. */
const gradeChances = [0.28, 0.53, 0.73, 0.87, 0.96, 1];
/** Steps from the foot of a grade to its top. */
const REFINE_STEPS = 5;

const rangeOf = (entryId: number) => ToyExtTable.get(entryId)!.rollRanges![0]![1];

/** From 0, which is the foot of its grade, to 1. */
export function newAttr(entryId: number, height: number): RandomAttr {
  const [low, high] = rangeOf(entryId);
  return { isLock: false, entryId, attrValue: Math.round(low + height * (high - low)) };
}

/** `chance` gives numbers from 0 to 1. */
export function rolledAttr(chance: () => number): RandomAttr {
  const rare = chance();
  const grade = gradeChances.findIndex(limit => rare < limit) + 1;
  const rows = ToyExtTable.store.getValues().toArray();
  const entries = rows.filter(row => row.grade === grade);
  return newAttr(entries[Math.floor(chance() * entries.length)]!.code, chance());
}

/** One step upwards. At the top of its grade it goes over into the next one. */
export function refinedAttr(attr: RandomAttr): RandomAttr {
  const [low, high] = rangeOf(attr.entryId);
  if (attr.attrValue < high) {
    return { ...attr, attrValue: Math.min(high, attr.attrValue + Math.ceil((high - low) / REFINE_STEPS)) };
  }
  const { attrType, grade } = ToyExtTable.get(attr.entryId)!;
  const { code: entryId } = ToyExtTable.store.find(row => row.attrType === attrType && row.grade === grade + 1)!;
  return { ...attr, entryId, attrValue: Math.max(high, rangeOf(entryId)[0]) };
}

/** Those that are open for a treasure of that code. */
export const slotsOf = (code: number): number[] => Array.from({ length: attrSlotCount(code) }, (_, i) => i + 1);

/** Slots that hold nothing are left out. */
export const attrsIn = (slots: readonly (readonly [slot: number, attr: RandomAttr | undefined])[]): RandomAttrs =>
  Object.fromEntries(slots.flatMap(([slot, attr]) => (attr ? [[slot, attr]] : [])));

/** What two treasures have after the first slots of one and the chosen slots of the other have changed places. */
export function swappedAttrs(
  few: RandomAttrs,
  many: RandomAttrs,
  chosen: readonly number[],
): [RandomAttrs, RandomAttrs] {
  const given = attrsIn(chosen.map((slot, i) => [slot, few[i + 1]]));
  const kept = Object.entries(many).filter(([slot]) => !chosen.includes(Number(slot)));
  return [attrsIn(chosen.map((slot, i) => [i + 1, many[slot]])), { ...Object.fromEntries(kept), ...given }];
}
