/*
 * Checks decimal arithmetic, rounding, parsing and comparison through the text that a number gives
 * back. Strings are compared because they show each digit, which a `number` would round. Tables
 * hold the cases, one row for each run.
 */
import { expect, test } from 'vitest';
import { BigNumber } from './BigNumber';

const big = (value?: ConstructorParameters<typeof BigNumber>[0]) => new BigNumber(value);

test.each([
  ['0.001', 'add', '0.001', '0.002'],
  ['99', 'add', '9', '108'],
  ['5', 'add', '-7', '-2'],
  ['123456789012345678901234567890', 'add', '0.5', '123456789012345678901234567890.5'],
  ['10', 'sub', '10.5', '-0.5'],
  ['10.5', 'sub', '10.50', '0'],
  ['0.05', 'mul', '0.05', '0.0025'],
  ['0', 'mul', '-3', '0'],
  ['100', 'div', '1', '100'],
  ['22', 'div', '7', '3.142857142'],
  ['-1', 'div', '3', '-0.333333333'],
  ['0.01', 'div', '-0.0002', '-50'],
  ['0', 'div', '0', '0'],
  ['5', 'div', '0', '0'],
] as const)('%s %s %s is %s', (a, operation, b, result) => {
  const number = big(a);
  expect(String(number[operation](b))).toBe(result);
  // The plain operation must have left `number` alone, else the `…Self` call below would start
  // from a wrong value. For this check `a` has to be written without needless zeros.
  expect(String(number)).toBe(a);
  expect(String(number[`${operation}Self`](b))).toBe(result);
});

test.each([
  [-2.5, '-3', '-2', '-3'],
  [-2.4, '-3', '-2', '-2'],
  [-0.5, '-1', '0', '-1'],
  [0.5, '0', '1', '1'],
  [2.05, '2', '3', '2'],
  [7, '7', '7', '7'],
])('%f is rounded down, up and to the nearest', (value, ...rounded) => {
  // `rounded` holds the expected floor, ceiling and nearest in this order. For 2.05 the units are
  // 205 and one is 100, so the nearest is (205 + 50) / 100, cut to 2.
  expect([BigNumber.floor(value), BigNumber.ceil(value), BigNumber.roundHalfUp(value)].map(String)).toEqual(rounded);
});

test.each([
  [' 0012.3400 ', '12.34'],
  ['.5', '0.5'],
  ['5.', '5'],
  ['-00.0', '0'],
  ['1.2.3', '0'],
  ['--1', '0'],
  ['1e3', '0'],
  [undefined, '0'],
  [1e21, '1000000000000000000000'],
  [-2.5e-7, '-0.00000025'],
  [9007199254740993n, '9007199254740993'],
])('%s is read as %s', (value, text) => {
  expect(String(big(value))).toBe(text);
});

test('the static sum and difference are those of the magnitudes', () => {
  // The static `add` and `sub` drop the signs first, 2 + 3 and 2 - 3, while `mul` and `div` keep
  // them.
  const results = [BigNumber.add(-2, 3), BigNumber.sub(-2, 3), BigNumber.mul(-2, 3), BigNumber.div(-3, 2)];
  expect(results.map(String)).toEqual(['5', '-1', '-6', '-1.5']);
});

test('numbers are compared by their value', () => {
  expect(big('12.50').equals(12.5)).toBe(true);
  expect([big(2).lessThan(10), big(2).lessThan(2), big(2).greaterThan(-10), big(2).greaterThan(2)]).toEqual([
    true,
    false,
    true,
    false,
  ]);
  expect(String(BigNumber.Zero.reverse())).toBe('0');
  // The 0 before the point counts as a digit: "0" and "05" join to "005", hence length 3.
  expect(big('-0.05')).toMatchObject({ factor: -1, valStr: '005', scale: 2, length: 3 });
});
