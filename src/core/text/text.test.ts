import { expect, test } from 'vitest';
import { Base64 } from './Base64';
import { NumeralFormat } from './NumeralFormat';
import { NumFormat } from './NumFormat';
import { RegionFormat } from './RegionFormat';

test.each([
  [0, '0'],
  [99999, '99999'],
  [100000, '10万'],
  [100300, '10.03万'],
  [123456, '12.34万'],
  [1234567, '123.4万'],
  [99999999, '9999万'],
  [100100000, '1.001亿'],
  [1e12, '1兆'],
  [12345678901234567890n, '1234万兆'],
  [1e21, '100000万兆'],
])('%s is shortened to %s', (value, text) => {
  expect(NumFormat.formatNum(value, '+')).toBe(`+${text}`);
});

test('a label gets prefix, number and unit apart', () => {
  const parts = (value: number) => {
    const out = { prefix: '', value: 0, suffix: '' };
    NumFormat.formatNumParts(value, out, '战力');
    return out;
  };
  expect(parts(5000)).toEqual({ prefix: '战力', value: 5000, suffix: '' });
  expect(parts(123456)).toEqual({ prefix: '战力', value: 12.34, suffix: '万' });
  expect(parts(12345e12)).toEqual({ prefix: '战力', value: 12345, suffix: '兆' });
});

test.each([
  [3, '三', '三'],
  [10, '一十', '十'],
  [12, '一十二', '十二'],
  [20, '二十', '二十'],
  [99, '九十九', '九十九'],
  [100, '一百', ''],
  [105, '一百零五', ''],
  [110, '一百一十', ''],
  [1001000, '一百万零一千', ''],
  [200000030, '二亿零三十', ''],
  [1234005678, '一十二亿三千四百万零五千六百七十八', ''],
  [1e12, '', ''],
])('%i in Chinese', (value, long, short) => {
  expect(NumFormat.toChineseNumber(value)).toBe(long);
  expect(NumeralFormat.toChineseNumeral(value)).toBe(short);
});

test('numbers in short', () => {
  expect([undefined, 9999, 12500, 9999999, 1e7, 1e10].map(NumeralFormat.toCompact)).toEqual([
    '0',
    '9999',
    '13K',
    '10000K',
    '10M',
    '10B',
  ]);
  const fixed: [number | string, number][] = [
    [2.999, 2],
    [1.5, 2],
    ['x', 2],
    [1.23456, 3],
    [1.25, 1],
    [3, 0],
  ];
  expect(fixed.map(([value, decimals]) => NumeralFormat.toFixedText(value, decimals))).toEqual([
    '3.00',
    '1.5',
    '0',
    '1.230',
    '1.25',
    '3',
  ]);
});

test('masks have more than 32 bits', () => {
  expect([0, 1, 2, 3].map(bit => NumeralFormat.hasBit(5, bit))).toEqual([true, false, true, false]);
  expect(NumeralFormat.hasBit(2 ** 40, 40)).toBe(true);
  expect(NumeralFormat.hasBit(1n << 60n, 60)).toBe(true);
});

test('random numbers include both ends, and a seed repeats them', () => {
  const drawn = Array.from({ length: 200 }, (_, seed) => NumeralFormat.rangeInt(1.2, 3.8, seed));
  expect(new Set(drawn)).toEqual(new Set([2, 3]));
  expect(drawn).toEqual(drawn.map((_, seed) => NumeralFormat.rangeInt(1.2, 3.8, seed)));
  expect(NumeralFormat.rangeInt(5, 5)).toBe(5);
});

test.each([
  [0, -1, 0, -90],
  [1, -1, 45, -45],
  [1, 0, 90, 0],
  [1, 1, 135, 45],
  [0, 1, 180, 90],
  [-1, 1, 225, 135],
  [-1, 0, 270, 180],
  [-1, -1, 315, -135],
])('the direction to %i, %i', (x, y, bearing, angle) => {
  expect(NumeralFormat.bearingDeg(5, 5, 5 + x, 5 + y)).toBe(bearing);
  expect(NumeralFormat.angleDeg({ x: 5, y: 5 }, { x: 5 + x, y: 5 + y })).toBe(angle);
});

test.each([
  ['', 0, '6$', '0%', '0折'],
  ['cn', 0, '$6', '8%', '85折'],
  ['gko', 0, '6$', '20%', '15折'],
  ['en', 0, '6$', '20%', '15折'],
  ['en', 1, '$6', '20%', '15折'],
])('prices and discounts in the region "%s"', (lang, symbolFirst, price, eight, eightyFive) => {
  const region = Object.assign(RegionFormat.getInstance(), { lang, symbolFirst });
  expect(region.formatPrice(6, '$')).toBe(price);
  expect([region.formatDiscount(8), region.formatDiscount(80), region.formatDiscount(85, 1)]).toEqual([
    eight,
    eight,
    eightyFive,
  ]);
});

test.each([
  ['', ''],
  ['a', 'YQ=='],
  ['ab', 'YWI='],
  ['abc', 'YWJj'],
  ['{"名":"侠客🗡"}', 'eyLlkI0iOiLkvqDlrqLwn5ehIn0='],
])('Base64 of %j', (text, encoded) => {
  expect(Base64.encode(text)).toBe(encoded);
  expect(Base64.decode(encoded)).toBe(text);
});

test('Base64 may be wrapped, but neither cut nor mixed with anything else', () => {
  expect(Base64.decode(' YW\r\nJj\tA')).toBe('abc');
  for (const broken of ['YQ=', 'YQ===', 'YQ=b', 'Y-Q=', '/w==']) expect(() => Base64.decode(broken)).toThrow();
});

test('HTML entities are undone once', () => {
  expect(Base64.unescapeHtml('&lt;b&gt;&nbsp;&quot;&apos;&amp;lt;&amp;quot;&#039;')).toBe('<b> "\'&lt;&quot;&#039;');
  expect(Base64.unescapeApos('it&#039;s')).toBe("it's");
});
