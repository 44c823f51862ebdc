/*
 * Checks the helpers for numbers, curves, matrices, random draws, easing and the diamond grid.
 * Computed fractions are compared with a tolerance, whole or exactly representable results with
 * `toEqual`. Random draws are made predictable by a spy on `Math.random`.
 */
import { expect, test, vi } from 'vitest';
import { easings } from '../../engine/easing';
import { Vec2, Vec3 } from '../../engine/math';
import { EnumUtil } from '../base/EnumUtil';
import { EaseType } from '../enums/EaseType';
import { Easing } from './Easing';
import { FastMath } from './FastMath';
import { MathHelper } from './MathHelper';
import { MathUtil } from './MathUtil';
import { Matrix2D } from './Matrix2D';
import { RandomUtil } from './RandomUtil';
import { SkewGrid } from './SkewGrid';

// Each row is computed while the table is built and only compared in the test. "ab" hashes to 97 *
// 31 + 98 = 3105; 1.005 * 100 falls just short of 100.5 and so rounds down.
test.each<[string, number, number]>([
  ['min wins', MathUtil.clamp(5, 10, 0), 10],
  ['max wins', MathHelper.clamp(5, 10, 0), 0],
  ['halves go up', MathUtil.roundTo(-2.5), -2],
  ['binary fractions stay what they are', MathUtil.roundTo(1.005, 2), 1],
  ['whole digits are cut', MathUtil.floorTo(1234, -2), 1200],
  ['large numbers lose their thousands', MathUtil.toSignificant(123456, 3), 123],
  ['digits after the point', MathUtil.toSignificant(12.3456, 3), 12.3],
  ['zeros after the point do not count', MathUtil.toSignificant(0.012345, 4), 0.01234],
  ['across the negative x axis', MathUtil.angleBetween(new Vec2(), new Vec2(-1, 1), new Vec2(-1, -1)), Math.PI / 2],
  ['a quarter turn', FastMath.cos(-90), 0],
  ['between two degrees', FastMath.sin(30.5), (FastMath.sinInt(30) + FastMath.sinInt(31)) / 2],
  ['one character', FastMath.hashString('a'), 97],
  ['two characters', FastMath.hashString('ab'), 3105],
  ['32 bits with a sign', FastMath.hashString('polygenelubricants'), -(2 ** 31)],
])('%s', (_, result, expected) => {
  expect(result).toBeCloseTo(expected, 12);
});

test('bits are counted up to the sign', () => {
  // Bit 31 is the sign bit, so masking it gives a negative number; the helper has to test for "not
  // 0" rather than "above 0".
  expect([0, 1, 31].map(bit => MathHelper.isBitSet(0x80000001, bit))).toEqual([true, false, true]);
  // 0.25 passes because its logarithm is -2, a whole number.
  expect([0.25, 8, 0, -2, 3, Number.NaN].map(MathUtil.isPow2)).toEqual([true, true, false, false, false, false]);
});

test('curves begin and end at their outer points', () => {
  const points = [new Vec3(0, 0, 8), new Vec3(0, 4), new Vec3(4, 4), new Vec3(4, 0)] as const;
  // At 0.5 the weights are 1/8, 3/8, 3/8 and 1/8: x is 1.5 + 0.5, y is 1.5 + 1.5, and z is 8 / 8.
  expect([0, 0.5, 1].map(t => MathUtil.bezier(...points, t))).toEqual([points[0], new Vec3(2, 3, 1), points[3]]);
  expect(MathUtil.bezier2(new Vec2(), new Vec2(2, 4), new Vec2(4, 0), 0.5)).toEqual(new Vec2(2, 2));
});

test.each<[string, Matrix2D, Matrix2D]>([
  ['scaled', new Matrix2D(2, 0, 0, 4, 6, 8), new Matrix2D(0.5, 0, 0, 0.25, -3, -2)],
  ['turned', new Matrix2D(0, 2, -2, 0, 4, 6), new Matrix2D(0, -0.5, 0.5, 0, -3, 2)],
  ['flat', new Matrix2D(0, 0, 0, 1, 5, 5), new Matrix2D(0, 0, 0, 0, 0, 0)],
  ['singular', new Matrix2D(1, 1, 1, 1), new Matrix2D()],
])('inverts a %s matrix', (_, matrix, expected) => {
  const inverse = new Matrix2D();
  // The first and third matrix take the branch for pure scaling, the others need the area, which
  // is 4 for the turned one and 0 for the singular one.
  matrix.invertInto(inverse);
  for (const key of ['a', 'b', 'c', 'd', 'tx', 'ty'] as const) expect(inverse[key]).toBeCloseTo(expected[key], 12);
});

test('scale and skew keep the place', () => {
  const matrix = new Matrix2D(1, 0, 0, 1, 7, 8);
  // 2π and 0 both count as no skew, so the scales are taken over exactly.
  matrix.setScaleSkew(2, 3, Math.PI * 2, 0);
  expect(matrix).toEqual(new Matrix2D(2, 0, 0, 3, 7, 8));
  matrix.setScaleSkew(2, 3, Math.PI / 2, 0);
  // The skew of 90° gives a = 2 and c = -3, so x is 2 - 3 + 7 and y is just the offset 8.
  expect(matrix.transformPoint(1, 1)).toEqual(new Vec2(6, 8));
});

test('random whole numbers reach both ends, evenly', () => {
  const random = vi.spyOn(Math, 'random');
  // Three values share the range evenly: 0.33 * 3 stays below 1 and gives 1, while 0.34 * 3 passes
  // it and gives 2.
  const drawn = [0, 0.33, 0.34, 0.99].map(value => {
    random.mockReturnValue(value);
    return RandomUtil.rangeInt(1, 3);
  });
  expect(drawn).toEqual([1, 1, 2, 3]);
  // Forgets the calls made above, so the last check covers only the empty ranges and the empty
  // list, which must draw nothing.
  random.mockClear();
  expect([RandomUtil.rangeInt(3, 3), RandomUtil.randomRange(5, 2), RandomUtil.pick([])]).toEqual([3, 5, null]);
  expect(random).not.toHaveBeenCalled();
});

test('shuffling keeps every element', () => {
  const cards = [1, 2, 3, 4, 5];
  MathHelper.shuffle(cards);
  // Sorting a copy undoes the order, so only lost or doubled elements would show.
  expect([...cards].sort()).toEqual([1, 2, 3, 4, 5]);
});

test('every kind of easing is the engine curve of its name', () => {
  for (const [name, curve] of Object.entries(easings)) {
    // Moves the form to the front to get the enum's name: `quadInOut` becomes `InOutQuad`, and
    // `linear`, which has no form, `Linear`.
    const member = name.replace(
      /^(.)(.*?)((?:In)?(?:Out)?)$/,
      (_, first, rest, form) => form + first.toUpperCase() + rest,
    );
    expect(Easing.tweenOpts(EaseType[member as keyof typeof EaseType]), member).toEqual({ easing: curve });
  }
  expect(EnumUtil.count(EaseType)).toBe(Object.keys(easings).length);
  // The table has 1 + 10 * 3 = 31 curves, so 31 is the first index past its end.
  expect([Easing.getEase(31 as EaseType), Easing.getEase(-1 as EaseType)]).toEqual([undefined, undefined]);
});

test('a grid of diamonds leads to the screen and back', () => {
  const grid = new SkewGrid(100, 50);
  const corners = [new Vec2(), new Vec2(1, 0), new Vec2(0, 1), new Vec2(1, 1)];
  const seen = corners.map(corner => grid.gridToView(corner.mul(grid.side)));
  // One column leads half a cell's width right and half its height down, one row left and down.
  // Adding 0 turns -0 into 0, which `toEqual` tells apart.
  expect(seen.map(({ x, y }) => [x + 0, y + 0])).toEqual([
    [0, 0],
    [50, 25],
    [-50, 25],
    [0, 50],
  ]);
  grid.setOffset(7, 3);
  grid.setOffset(3, 7);
  const place = new Vec2(140, 230);
  const back = grid.viewToGrid(grid.gridToView(place));
  // Both directions round to whole units, so the way back may miss the place slightly.
  expect(back.distance(place)).toBeLessThan(2);
  expect(grid.cellOf(grid.cellCenter(2, 3))).toEqual(new Vec2(2, 3));
  // Two columns are an even number and add no half; the single row does, which gives 3.5.
  expect(grid.cellCenter(2, 3, 2, 1)).toEqual(new Vec2(2, 3.5).mul(grid.side));
});
