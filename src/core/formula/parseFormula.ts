import { FormulaOps, isTrue } from './FormulaOps';

export type FormulaFunction = (args: unknown[]) => unknown;

/** Where a formula finds what its names mean. */
export interface FormulaScope {
  valueOf(name: string): unknown;
  functionOf(name: string): FormulaFunction | undefined;
}

type Value = () => unknown;
type Operator = (a: unknown, b: unknown) => unknown;

/**
 * From the tightest to the loosest, each a level of its own: 8-2+1 is 5, and 8/2*2 is 2.
 * The formulas in the tables are written for it.
 */
const levels: readonly (readonly [string, Operator])[] = [
  ['*', FormulaOps.mul],
  ['/', FormulaOps.div],
  ['+', FormulaOps.add],
  ['-', FormulaOps.sub],
  ['>=', FormulaOps.ge],
  ['>', FormulaOps.gt],
  ['<=', FormulaOps.le],
  ['<', FormulaOps.lt],
  ['==', FormulaOps.eq],
  ['!=', FormulaOps.ne],
  ['&&', FormulaOps.and],
  ['||', FormulaOps.or],
  ['=', () => 0],
];

const TOKENS = /&&|\|\||[<>!=]=|[-+*/<>=!?:,()]|(?:(?!&&|\|\|)[^-+*/<>=!?:,()])+/g;
const isWord = (token = '') => /^[^-+*/<>=!?:,()]/.test(token) && token !== '&&' && token !== '||';

/** Undefined for a text that is no formula, or that calls a function which nobody knows. */
export function parseFormula(text: string, scope: FormulaScope): Value | undefined {
  const tokens = text.match(TOKENS) ?? [];
  let at = 0;
  let isBroken = false;

  const take = (token: string) => tokens[at] === token && ++at > 0;

  function close(): void {
    if (!take(')')) isBroken = true;
  }

  function list(): Value[] {
    const values = [choice()];
    while (take(',')) values.push(choice());
    return values;
  }

  /** Only the side that is chosen is worked out. */
  function choice(): Value {
    const condition = operation(levels.length - 1);
    if (!take('?')) return condition;
    const yes = choice();
    const no = take(':') ? choice() : () => undefined;
    return () => (isTrue(condition()) ? yes() : no());
  }

  /** Both sides are always worked out: a function on either may be there for what it does. */
  function operation(level: number): Value {
    if (level < 0) return operand();
    const [sign, operator] = levels[level]!;
    let left = operation(level - 1);
    while (take(sign)) {
      const [a, b] = [left, operation(level - 1)];
      left = () => operator(a(), b());
    }
    return left;
  }

  function operand(): Value {
    if (take('!')) {
      const value = operand();
      return () => FormulaOps.non(value());
    }
    if (take('-')) {
      const value = operand();
      return () => FormulaOps.sub(0, value());
    }
    const word = isWord(tokens[at]) ? tokens[at++]! : '';
    if (!take('(')) return () => scope.valueOf(word);
    const values = tokens[at] === ')' ? [] : list();
    close();
    return word ? call(word, values) : valueOrList(values);
  }

  function call(name: string, args: Value[]): Value {
    const known = scope.functionOf(name);
    if (!known) isBroken = true;
    return () => known?.(args.map(arg => arg()));
  }

  const values = list();
  return isBroken || at < tokens.length ? undefined : valueOrList(values);
}

/** Values with commas between them are a list. */
function valueOrList(values: Value[]): Value {
  const [first] = values;
  return first && values.length === 1 ? first : () => values.map(value => value());
}
