/*
 * Compares results of the string helpers with the exact texts expected, one test for each pair.
 * The calls run while the list is built, before the first test starts.
 */
import { expect, test } from 'vitest';
import { StringUtil } from './StringUtil';

// 0.1234 gives 123.4 tenths of a percent, cut to 123.
test.each([
  [StringUtil.toPercent(0.1234, 1), '12.3%'],
  [StringUtil.toPercent(0.29, 0), '29%'],
  [StringUtil.padNum(5.9, 2, '0'), '05'],
  [StringUtil.padNum(123, 2, '0'), '123'],
  [StringUtil.formatHMS(1, 2, 3), '01:02:03'],
  [StringUtil.signed(4), '+4'],
  [StringUtil.signed(-3), '-3'],
  [StringUtil.signed(0), '0'],
  [StringUtil.replaceText('a-b-c', '-', '$&'), 'a$&b-c'],
  [StringUtil.replaceText(undefined, '-', '+'), undefined],
  [StringUtil.extOf('v1.2/a.png'), 'png'],
  [StringUtil.extOf('a'), ''],
  [StringUtil.stripExt('v1.2/a.png'), 'v1.2/a'],
  [StringUtil.stripExt('a'), 'a'],
  [StringUtil.format('{0}级{1}星 {0}', 5), '5级{1}星 5'],
])('%j is %j', (result, expected) => {
  expect(result).toBe(expected);
});
