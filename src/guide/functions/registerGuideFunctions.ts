/*
 * Hands the tutorial's functions to a formula evaluator, under the names by which formulas call
 * them. The groups are merged into one object first, so if two of them shared a name, the later
 * group would win.
 */
import type { FormulaEvaluator } from '../../core/formula/FormulaEvaluator';
import { adventureFunctions } from './adventure';
import { heroFunctions } from './heroes';
import { progressFunctions } from './progress';
import { storyFunctions } from './stories';
import { targetFunctions } from './targets';
import { thingFunctions } from './things';
import { viewFunctions } from './views';

export function registerGuideFunctions(formulas: FormulaEvaluator): void {
  const all = {
    ...targetFunctions,
    ...adventureFunctions,
    ...heroFunctions,
    ...thingFunctions,
    ...progressFunctions,
    ...storyFunctions,
    ...viewFunctions,
  };
  for (const [name, run] of Object.entries(all)) formulas.setFunc(name, run);
}
