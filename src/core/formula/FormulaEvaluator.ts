import { Logger } from '../log/Logger';
import { type FormulaFunction, type FormulaScope, parseFormula } from './parseFormula';

/**
 * Works out the conditions and values that data tables hold as texts, such as `stage()>5&&hero.level>=lv?2:1`.
 * Each user has its own, with its own variables and functions.
 */
export class FormulaEvaluator {
  private readonly variables = new Map<string, unknown>();
  private readonly functions = new Map<string, FormulaFunction>();
  /** Conditions are asked again and again. */
  private readonly parsed = new Map<string, ReturnType<typeof parseFormula>>();
  private readonly scope: FormulaScope = {
    valueOf: name => this.lookUp(name),
    functionOf: name => this.functions.get(name),
  };

  /** True for an empty text, nothing for one that can't be read or that calls an unknown function. */
  run(text: string | null | undefined): unknown {
    const formula = (text ?? '').replace(/[ "';]/g, '');
    return formula ? this.parse(formula)?.() : true;
  }

  setVar(name: string, value: unknown): void {
    this.variables.set(name, value);
  }

  getVar(name: string): unknown {
    return this.variables.get(name);
  }

  removeVar(name: string): void {
    this.variables.delete(name);
  }

  clearVars(): void {
    this.variables.clear();
  }

  /** It gets its arguments in one array: texts as they stand in the formula, values of variables, results of calls. */
  setFunc(name: string, fn: FormulaFunction): void {
    this.functions.set(name, fn);
    this.parsed.clear();
  }

  removeFunc(name: string): void {
    this.functions.delete(name);
    this.parsed.clear();
  }

  clearFuncs(): void {
    this.functions.clear();
    this.parsed.clear();
  }

  private parse(formula: string): ReturnType<typeof parseFormula> {
    if (!this.parsed.has(formula)) {
      const value = parseFormula(formula, this.scope);
      if (!value) Logger.error('A formula is broken or calls an unknown function', formula);
      this.parsed.set(formula, value);
    }
    return this.parsed.get(formula);
  }

  /** A variable, a property in one, or the text itself. */
  private lookUp(name: string): unknown {
    if (this.variables.has(name)) return this.variables.get(name);
    if (/^(true|false)$/i.test(name)) return name.toLowerCase() === 'true';
    if (!name.includes('.') || !Number.isNaN(Number(name))) return name;
    const [first = '', ...path] = name.split('.');
    return path.reduce<unknown>(
      (holder, key) => (holder as Record<string, unknown> | null | undefined)?.[key],
      this.variables.get(first),
    );
  }
}
