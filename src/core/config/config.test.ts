/*
 * Fills the tables from short tab-separated texts and checks the lookups built on them: global
 * values, purchase prices and the ways to get an entity. Each test parses its own rows before it
 * asks. The logger is replaced by a spy so that reported errors can be checked.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Logger } from '../log/Logger';
import { BuyCostTable } from '../tables/BuyCostTable';
import { ConfigTable } from '../tables/ConfigTable';
import { EntityWayTable } from '../tables/EntityWayTable';
import { ConfigUtil } from './ConfigUtil';
import { ItemWayUtil } from './ItemWayUtil';

/**
 * The rows follow four empty lines, and lines end with CRLF.
 */
const file = (...lines: string[]) => ['', '', '', '', ...lines].join('\r\n');

beforeEach(() => {
  vi.spyOn(Logger, 'error').mockImplementation(() => {});
});

test('a global value is a number where the table says so', () => {
  // Apart from the key, the rows differ only in the fourth column: 0 makes the value a number, 1
  // leaves it as text.
  ConfigTable.parse(file('rounds\t12\t0\t0\t\t0', 'level\t12\t0\t1\t\t0'));
  expect([ConfigUtil.getConfig('rounds'), ConfigUtil.getConfig('level')]).toEqual([12, '12']);
  expect(Logger.error).not.toHaveBeenCalled();
  expect(ConfigUtil.getConfig('other')).toBeUndefined();
  expect(Logger.error).toHaveBeenCalledWith(expect.stringContaining('other'));
});

// Kind 7 has three prices, so after 9 purchases the last one still holds. Kind 8 has no first
// price and also falls back to its last. Kind 0 gives nothing although a row for it exists.
test.each([
  [7, undefined, 1],
  [7, 2, 3],
  [7, 9, 3],
  [8, 0, 5],
  [9, 0, undefined],
  [0, 0, undefined],
])('kind %s after %s purchases costs the price of purchase %s', (kind, count, num) => {
  BuyCostTable.parse(file('7\t1\t\t0', '8\t5\t\t0', '7\t2\t\t0', '0\t1\t\t0', '7\t3\t\t0'));
  expect(ConfigUtil.getBuyCost(kind, count)?.num).toBe(num);
});

test('the first row of an entity tells its ways', () => {
  // Code 200 has an empty list, 300 one that is never closed, and 400 no row at all. Each gives an
  // empty array, but only the unclosed one is logged.
  EntityWayTable.parse(file('3\t100\t[1,2]\t0', '4\t100\t[3]\t0', '3\t100\t[4]\t0', '3\t200\t\t0', '3\t300\t[5\t0'));
  expect([100, 200, 300, 400].map(code => ItemWayUtil.getWays(code, 3))).toEqual([[1, 2], [], [], []]);
  expect(ItemWayUtil.getWays(100, 4)).toEqual([3]);
  expect(Logger.error).toHaveBeenCalledTimes(1);
});
