/** What is no number counts as 0. */
const toNumber = (value: unknown) => Number(value) || 0;

/** Numbers stay texts until something is done with them, so "0" is false as well. */
export const isTrue = (value: unknown) => (typeof value === 'string' ? Number(value) !== 0 : Boolean(value));

/** The operators of formulas. */
export const FormulaOps = {
  add: (a: unknown, b: unknown) => toNumber(a) + toNumber(b),
  sub: (a: unknown, b: unknown) => toNumber(a) - toNumber(b),
  mul: (a: unknown, b: unknown) => toNumber(a) * toNumber(b),
  div: (a: unknown, b: unknown) => toNumber(a) / toNumber(b),
  ge: (a: unknown, b: unknown) => toNumber(a) >= toNumber(b),
  le: (a: unknown, b: unknown) => toNumber(a) <= toNumber(b),
  gt: (a: unknown, b: unknown) => toNumber(a) > toNumber(b),
  lt: (a: unknown, b: unknown) => toNumber(a) < toNumber(b),
  // biome-ignore lint/suspicious/noDoubleEquals: the text "5" of a formula equals the number 5 of a variable
  eq: (a: unknown, b: unknown) => a == b,
  // biome-ignore lint/suspicious/noDoubleEquals: the same
  ne: (a: unknown, b: unknown) => a != b,
  and: (a: unknown, b: unknown) => isTrue(a) && isTrue(b),
  or: (a: unknown, b: unknown) => isTrue(a) || isTrue(b),
  non: (a: unknown) => !isTrue(a),
};
