/*
 * Checks data tables from the text they receive to the rows and views they give out. Each test
 * hands a table lines built by `file` and compares what `get` and `store` return. `Heroes` serves
 * several tests, which works because each of them parses its own text first and a parse replaces
 * all rows. `toEqual` ignores undefined properties, so it does not tell a missing column from an
 * undefined one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { RewardEntityList } from '../../net/entity/RewardEntityList';
import { List } from '../collections/List';
import { Logger } from '../log/Logger';
import { json, num, numberLists, numbers, point, range, rewards, text, texts, unread } from './columns';
import { defineListTable, defineTable, tableByName } from './defineTable';
import { entityCells } from './entityCells';

/**
 * Rows begin on the fifth line, so four blank ones go in front. Without arguments the text has no
 * rows.
 */
const file = (...lines: string[]) => ['', '', '', '', ...lines].join('\r\n');

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

const Heroes = defineTable('Heroes', { id: num, name: text, hp: num, speed: num });

test('a row is read by its key, and numbers that are 0 stand behind it', () => {
  Heroes.parse(file('7\t赵云\t0\t\t0', '8\t貂蝉\t90\t1.5\t0'));
  const hero = Heroes.get(7)!;
  expect([hero.id, hero.name, hero.hp, hero.speed]).toEqual([7, '赵云', 0, 0]);
  // The hp of row 7 is written as 0 and is missing from the copy, while the empty speed cell
  // leaves a 0 on the row itself.
  expect({ ...hero }).toEqual({ id: 7, name: '赵云', speed: 0 });
  expect(Heroes.get('8')).toEqual({ id: 8, name: '貂蝉', hp: 90, speed: 1.5 });
  expect([Heroes.get(9), Heroes.get('')]).toEqual([undefined, undefined]);
  expect(tableByName('Heroes')).toBe(Heroes);
  // @ts-expect-error a misspelt column does not compile
  expect(hero.nmae).toBeUndefined();
});

test('each kind of column', () => {
  // Replaces the port's default, which answers undefined; the length shows how many entries
  // arrived.
  entityCells.rewards = entries => ({ length: entries.length }) as RewardEntityList;
  const Kinds = defineTable('Kinds', {
    id: num,
    tags: texts(2),
    _: unread(2),
    counts: numbers(5),
    steps: numberLists(2),
    data: json<{ a: number[] }>(),
    none: json(),
    level: range,
    odd: range,
    at: point,
    gifts: rewards,
    noGifts: rewards,
    last: text,
  });
  // Cells are dealt out by column width: one for id, two for tags, x and y skipped, five for
  // counts, two for steps. Empty cells drop out of the lists, so counts holds 3 and 5.
  const cells = ['1', '', 'b', 'x', 'y', '3', '', '5', '', '', '1,2,3', '', '"{""a"":[4]}"', '', '[2,9]', '[1]'];
  Kinds.parse(file([...cells, '[1.5,-2]', '"[[1,2,3],[1,2,4]]"', '[]', '"end"'].join('\t')));
  expect(Kinds.get(1)).toEqual({
    id: 1,
    tags: new List('b'),
    counts: new List(3, 5),
    steps: new List(new List(1, 2, 3)),
    data: { a: [4] },
    level: { min: 2, max: 9 },
    odd: { min: 0, max: 0 },
    at: { x: 1.5, y: -2 },
    gifts: { length: 2 },
    last: '"end"',
  });
});

test('a cell that cannot be read is empty, reported once its row is asked for, and the rest goes on', () => {
  const Damaged = defineTable('Damaged', { id: num, hp: num, data: json<number[]>(), area: point });
  Damaged.parse(file('1\t5\t[1]\t[1,2]', '2\tfive\t[1\t[3,4]', '3\t6\t[2]\t[5'));
  expect(Damaged.get(1)).toEqual({ id: 1, hp: 5, data: [1], area: { x: 1, y: 2 } });
  // Rows 2 and 3 are damaged but not read yet, so nothing is reported.
  expect(Logger.lines).toEqual([]);
  expect(Damaged.get(2)).toEqual({ id: 2, hp: 0, area: { x: 3, y: 4 } });
  // Going through `store` reads row 3 too; row 2, already read, is not reported again.
  expect(Damaged.store.getByKey(3)).toEqual({ id: 3, hp: 6, data: [2], area: { x: 0, y: 0 } });
  expect(Logger.lines.map(line => line.values[0])).toEqual([
    "Damaged 2: hp can't be read from",
    "Damaged 2: data can't be read from",
    "Damaged 3: area can't be read from",
  ]);
});

test('the view has the order of the file by position and that of the keys in a walk', () => {
  Heroes.parse(file('30\tc', '10\ta', '', '20\tb', '10\tA', ''));
  const first = Heroes.get(20);
  const { store } = Heroes;
  expect(Heroes.store).toBe(store);
  expect([store.length, store.getKeys()]).toEqual([4, [30, 10, 20, 10]]);
  expect([store.get(2), store[20], store.getByKey('20'), Heroes.get(20)]).toEqual([first, first, first, first]);
  // Key 10 comes twice: both positions stay, and both lead to the later row, A.
  expect(store.valueAt(1)).toBe(store.valueAt(3));
  expect([store.indexOfKey('10'), store.keyAt(0), store.contains(7)]).toEqual([1, 30, false]);
  expect(store.getValues().map(row => row.name)).toEqual(new List('c', 'A', 'b', 'A'));
  expect(store.find(row => row.id < 30)?.name).toBe('A');
  expect([store.find(), store.find(row => row.id > 30)]).toEqual([undefined, undefined]);
  const walked: unknown[] = [];
  store.foreach((key, row, i) => walked.push([key, row.name, i]));
  store.forEach(row => void walked.push(row.name));
  // Walks go by ascending key and take key 10 once: three steps for four positions.
  expect(walked).toEqual([[10, 'A', 0], [20, 'b', 1], [30, 'c', 2], 'A', 'b', 'c']);
});

test('a new text replaces everything; views that were handed out keep their rows', () => {
  Heroes.parse(file('1\told'));
  const old = Heroes.store;
  Heroes.parse(file('1\tnew'));
  expect([old.get(0)?.name, Heroes.get(1)?.name, Heroes.store.get(0)?.name]).toEqual(['old', 'new', 'new']);
  Heroes.parse(file());
  expect([Heroes.get(1), Heroes.store.length]).toEqual([undefined, 0]);
});

test('text keys are walked in the order in which their rows were read', () => {
  const Words = defineTable('Words', { key: text, value: num });
  expect([Words.get('a'), Words.store.length]).toEqual([undefined, 0]);
  Words.parse(file('b\t2', 'a\t1', '3\t3'));
  // Reading row 3 first puts it at the front of the walk; b and a follow in file order. Keys
  // arrive as numbers, hence NaN for those two.
  expect(Words.get(3)?.value).toBe(3);
  const walked: unknown[] = [];
  Words.store.foreach((key, row) => walked.push([key, row.value]));
  expect(walked).toEqual([
    [3, 3],
    [Number.NaN, 2],
    [Number.NaN, 1],
  ]);
});

test('a list table goes by position, and an empty line is a row', () => {
  const Prices = defineListTable('Prices', { kind: num, price: num, note: text, steps: numbers(2) });
  Prices.parse(file('5\t10\tx\t1\t2', '5\t20\ty', ''));
  expect([Prices.get(1)?.price, Prices.get(3)]).toEqual([20, undefined]);
  const { store } = Prices;
  expect([store.length, store[0]!.price, store.getByKey(1), store.indexOfKey(5)]).toEqual([3, 10, Prices.get(1), 0]);
  expect(store.findIndex(row => row.price > 10)).toBe(1);
  // The blank line is one empty cell: kind becomes 0, but price has no cell at all and is NaN.
  expect(store.get(2)).toEqual({ kind: 0, price: Number.NaN, note: undefined, steps: new List() });
});
