import type { FormulaFunction } from '../../core/formula/parseFormula';

/** What the tutorial's formulas can call, by name. Whatever stands in a formula arrives as a text. */
export type GuideFunctions = Readonly<Record<string, FormulaFunction>>;

/** What is missing or no number counts as 0. */
export const toNumber = (arg: unknown): number => Number(arg) || 0;
