/*
 * Checks the list's editing methods, its answers for missing elements, sorting by fields and the
 * exact order that its sort yields. The field tests follow both the records and the bounds in
 * sortIndex from one sort to the next. The plain sort is compared with a simple exchange of
 * neighbours, because with unsound comparisons the result depends on the algorithm.
 */
import { expect, test } from 'vitest';
import { List } from './List';
import { SortOrder } from './SortOrder';

const numbers = (...items: number[]) => new List(...items);

test.each<[string, List<unknown>, unknown[]]>([
  ['a range with a count', numbers(1, 2, 3).removeRange(0, 2), [3]],
  ['a range without a count goes to the end', numbers(1, 2, 3).removeRange(1), [1]],
  ['a range past the end', numbers(1, 2, 3).removeRange(1, 9), [1]],
  ['inserting in the middle', numbers(1, 2, 3).insert(1, 9), [1, 9, 2, 3]],
  ['inserting past the end leaves absent elements', numbers(1, 2).insert(4, 9), [1, 2, undefined, undefined, 9]],
  ['inserting before the start', numbers(1).insert(-1, 9), [1]],
  ['removing takes the first match only', numbers(1, 2, 1).remove(1), [2, 1]],
  ['values up to an end', numbers(1, 2, 3).getValues(1, 2), [2]],
  ['values to the end', numbers(1, 2, 3).getValues(1), [2, 3]],
  ['joining', numbers(1).concat([2]).addAll(numbers(3)).reverse(), [3, 2, 1]],
  ['a read-only list', numbers(1).setReadOnly(true).setReadOnly(false).add(2).clear().reverse(), [1]],
])('%s', (_, list, expected) => {
  // Elements are properties of the list object and the length is counted apart from them, so the
  // copy, the iterator and the length are each checked.
  expect(list.toArray()).toEqual(expected);
  expect([...list]).toEqual(expected);
  expect(list.length).toBe(expected.length);
});

test('reads by index, and answers null for what it does not have', () => {
  const list = numbers(7, 8);
  expect([list[0], list.get(1), list.get(-1), list.get(2), list.removeAt(2)]).toEqual([7, 8, null, null, null]);
  // The calls run from left to right: pop and the first shift empty the list, and everything after
  // them meets an empty one.
  expect([list.pop(), list.shift(), list.shift(), list.random(), list.removeRandom()]).toEqual([
    8,
    7,
    null,
    null,
    null,
  ]);
  expect(list.getValues()).toBe(list);
  // Plain indexing gives undefined where get gives null.
  expect(list[0]).toBeUndefined();
  expect(numbers(1).setReadOnly(true).shift()).toBeNull();
});

test('records are sorted by several fields, and remember where equal keys begin', () => {
  const team = new List(
    { id: 1, grade: 2, name: 'c' },
    { id: 2, grade: 1, name: 'b' },
    { id: 3, grade: 2, name: 'a' },
    { id: 4, grade: 1, name: 'b' },
  );
  // Grades in descending order give the ids 1, 3, 2, 4, with bounds at 0, 2 and 4. Sorting by name
  // then swaps 1 and 3 within the first run, and sorting by id swaps 2 and 4, which are equal in
  // both grade and name.
  team.SortBy(SortOrder.Lower, 'grade');
  expect(team.sortIndex).toEqual([0, 2, 4]);
  team.ThenBy(SortOrder.Upper, 'name').ThenBy(SortOrder.Lower, 'id');
  expect(team.map(hero => hero.id).toArray()).toEqual([3, 1, 4, 2]);
  expect(team.sortIndex).toEqual([0, 1, 2, 3, 4]);
  expect(team.reverse().sortIndex).toEqual([]);
});

test('absent records come first in ascending order, ids beyond 2^53 keep their place', () => {
  // As ordinary numbers 2^60 and 2^60 - 1 would be the same value, so this only passes if bigints
  // are compared without conversion.
  const ids = new List<{ id: number | bigint } | null>({ id: 2n ** 60n }, null, { id: 5 }, { id: 2n ** 60n - 1n });
  const sorted = (order: SortOrder) => {
    ids.SortBy(order, 'id' as never);
    return ids.toArray().map(record => record?.id);
  };
  const ascending = [undefined, 5, 2n ** 60n - 1n, 2n ** 60n];
  expect(sorted(SortOrder.Upper)).toEqual(ascending);
  expect(sorted(SortOrder.Lower)).toEqual(ascending.reverse());
});

/** Swaps neighbours, pass by pass: slow, and the order that every list must end in. */
function exchanged<T>(items: T[], compare: (a: T, b: T) => number): T[] {
  for (let pass = 0; pass < items.length; pass++) {
    for (let i = 0; i + 1 < items.length - pass; i++) {
      // Only a result above 0 swaps, so 0 and NaN both leave the pair as it is.
      if (compare(items[i]!, items[i + 1]!) > 0) [items[i], items[i + 1]] = [items[i + 1]!, items[i]!];
    }
  }
  return items;
}

test.each<[string, (a: number, b: number) => number]>([
  ['ascending', (a, b) => a - b],
  ['only yes or no', (a, b) => Number(a > b)],
  ['often equal', (a, b) => (a % 3) - (b % 3)],
  ['near values are equal', (a, b) => (Math.abs(a - b) < 2 ? 0 : a - b)],
  ['sometimes no number', (a, b) => (a === 4 ? Number.NaN : a - b)],
  ['contradicting itself', a => (a > 5 ? 1 : -1)],
])('sorting equals the exchange of neighbours: %s', (_, compare) => {
  // A fixed seed gives the same lists in every run. Values from 0 to 9 in up to 399 places make
  // many duplicates.
  let seed = 7;
  const next = () => (seed = (seed * 16807) % 2147483647);
  for (let round = 0; round < 50; round++) {
    const items = Array.from({ length: next() % 400 }, () => next() % 10);
    expect(new List(...items).sort(compare).toArray()).toEqual(exchanged([...items], compare));
  }
});

test('an element that equals all others holds up the smaller ones behind it', () => {
  const list = new List(6, 0, 4, 3);
  // The first pass swaps 6 and 0. After that 6 and 4 count as equal, and so do 4 and 3, so 3 never
  // gets past 4.
  expect(list.sort((a, b) => (a === 4 || b === 4 ? 0 : a - b)).toArray()).toEqual([0, 6, 4, 3]);
});

test('by itself, a list with gaps is sorted like any other', () => {
  const items = [3, undefined, 1, 2, undefined, 0];
  // The default comparison gives 0 for undefined against anything, so the gaps stay put and no
  // pair here is swapped. The built-in array sort would move them to the end.
  const list = new List(...items);
  expect(list.sort().toArray()).toEqual(exchanged([...items], list.compare));
});
