import { expect, test } from 'vitest';
import { Vec2 } from '../../engine/math';
import { SegmentColliderUtil, SegmentShape } from './SegmentColliderUtil';

test.each([
  ['a rectangle', [10, 0], SegmentShape.Rectangle, '0,-9 0,9 10,9 10,-9'],
  ['a tip at the start', [0, 10], SegmentShape.TipAtStart, '0,0 9,10 -9,10'],
  ['a tip at the end', [10, 0], SegmentShape.TipAtEnd, '0,-9 0,9 10,0'],
  ['a line without length', [0, 0], SegmentShape.Rectangle, '0,0 0,0 0,0 0,0'],
] as const)('%s', (_, end, shape, corners) => {
  const applied: string[] = [];
  const collider = {
    points: [new Vec2(5, 5)],
    apply() {
      applied.push(this.points.map(({ x, y }) => `${x + 0},${y + 0}`).join(' '));
    },
  };
  expect(SegmentColliderUtil.buildSegment(collider, [0, 0], [...end], shape)).toBe(collider);
  expect(applied).toEqual(['', corners]);
});
