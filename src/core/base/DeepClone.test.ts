import { expect, test } from 'vitest';
import { DeepClone } from './DeepClone';

test('a copy shares no object with its original, and cycles stay cycles', () => {
  const tab = { name: 'bag', sizes: [[1, 2], []], icon: null, onClick: () => {} };
  const original = { tab, again: tab, self: {} };
  original.self = original;
  const copy = DeepClone.deepClone(original);
  expect(copy).toEqual(original);
  expect(copy.self).toBe(copy);
  copy.tab.sizes[1]!.push(3);
  copy.tab.name = 'shop';
  expect([tab.sizes, tab.name, copy.again.name]).toEqual([[[1, 2], []], 'bag', 'bag']);
});
