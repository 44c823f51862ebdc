/*
 * Checks the dictionary's key matching, its positions after a removal, and the two states that
 * refuse writes: read-only and a running walk. Refused writes don't throw, so the tests look at
 * return values and at the length afterwards.
 */
import { expect, test } from 'vitest';
import { Dictionary, type Key } from './Dictionary';

function bag(...entries: [Key, string][]): Dictionary<Key, string> {
  const dictionary = new Dictionary<Key, string>();
  for (const [key, value] of entries) dictionary.put(key, value);
  return dictionary;
}

test('a number and its text are one key, which keeps its place and first form', () => {
  const items = bag([5, 'a'], ['constructor', 'b'], ['5', 'c']);
  expect(items.getKeys().toArray()).toEqual([5, 'constructor']);
  // Keys live in a Map, so names such as "toString" that plain objects inherit are not found
  // unless they were put in.
  expect([items.getByKey('5'), items.valueAt(0), items.getByKey('toString')]).toEqual(['c', 'c', undefined]);
});

test('removing moves every later key down', () => {
  const items = bag([1, 'a'], [2, 'b'], [3, 'c']);
  expect(items.remove(1)).toBe('a');
  expect([items.indexOfKey(2), items.indexOfKey(3), items.getByKey(3)]).toEqual([0, 1, 'c']);
  // After the first removal two entries are left, so position 5 gives null and position 1 holds
  // 'c'.
  expect([items.remove(1), items.removeAt(5), items.removeAt(1), items.length]).toEqual([null, null, 'c', 1]);
});

test('no key at all is not the key "undefined"', () => {
  const items = bag(['undefined', 'a']);
  // As text, undefined would match the stored key, so remove has to test for an absent key itself.
  expect([items.remove(undefined as never), items.length]).toEqual([null, 1]);
});

test('a walk refuses writes, and ends its lock even when it fails', () => {
  const items = bag([1, 'a'], [2, 'b']);
  items.foreach(key => {
    items.remove(key);
    items.put(9, 'x');
    expect(items.addAll(bag([8, 'y']))).toBeNull();
    items.clear();
  });
  expect(items.length).toBe(2);
  expect(() =>
    items.foreach(() => {
      throw new Error('in the walk');
    }),
  ).toThrow('in the walk');
  // This write only succeeds if the failed walk has released its lock.
  expect(items.put(3, 'c').length).toBe(3);
  expect(items.find(value => value > 'a')).toBe('b');
});

test('a walk inside a walk opens the outer one for writes', () => {
  const items = bag([1, 'a'], [2, 'b']);
  items.foreach(key => {
    // Even a find without a match clears the shared lock when it ends, so the removal below goes
    // through. The outer loop reads the length anew and therefore never reaches key 2.
    items.find(() => false);
    if (key === 1) items.remove(2);
  });
  expect(items.getKeys().toArray()).toEqual([1]);
});

test('copies are free, the read-only original is not', () => {
  const items = bag([1, 'a']).setReadOnly(true);
  // The put is refused but still returns the dictionary, and the clear empties only the copied key
  // list.
  items.put(2, 'b').getKeys().clear();
  expect(items.remove(1)).toBeNull();
  expect(items.length).toBe(1);
  expect(items.clone().put(2, 'b').length).toBe(2);
  expect(items.put(undefined as never, 'x').contains('undefined')).toBe(false);
});
