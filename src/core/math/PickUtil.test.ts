/*
 * Checks which node `PickUtil.nearest` picks, and that one out of reach isn't picked.
 */
import { expect, test } from 'vitest';
import { Node } from '../../engine/Node';
import { PickUtil } from './PickUtil';

test('the nearest is counted along the axes, and of equal ones the first is taken', () => {
  const at = (x: number, y: number) => {
    const node = new Node(`${x},${y}`);
    node.setPosition(x, y);
    return node;
  };
  const player = at(10, 0);
  const parked = at(Number.MAX_VALUE, 0);
  // The distances are 10, 9 and 9. In a straight line (7, 7) would be nearest, at about 7.6.
  expect(PickUtil.nearest(player, [parked, at(7, 7), at(10, 9), at(1, 0)])?.name).toBe('10,9');
  expect(PickUtil.nearest(player, [parked])).toBeUndefined();
});
