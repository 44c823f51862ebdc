import { beforeEach, expect, test } from 'vitest';
import { Node } from '../../engine/Node';
import { AStarSearch } from './AStarSearch';
import { ChaseGameRules, type LayoutRecord } from './ChaseGameRules';
import { createGrid, Graph } from './Graph';
import { PathFinder } from './PathFinder';

type Cell = [x: number, y: number];

const wayIn = (graph: Graph, from: Cell, to: Cell) =>
  AStarSearch.search(graph, graph.getNode(from)!, graph.getNode(to)!).join(' ');

/** Columns as texts, the lowest cell first: `#` is a wall. */
const gridOf = (...columns: string[]) => columns.map(column => [...column].map(sign => (sign === '#' ? 0 : 1)));
const free = createGrid(3, 3);

test.each([
  ['aslant where that is allowed', new Graph(free), [0, 0], [2, 2], '[1 1] [2 2]'],
  [
    'around a wall',
    new Graph(gridOf('...', '##.', '...'), false),
    [0, 0],
    [2, 0],
    '[0 1] [0 2] [1 2] [2 2] [2 1] [2 0]',
  ],
  ['not up, if that is forbidden', new Graph(free, false, false), [0, 0], [0, 2], ''],
  ['up aslant all the same', new Graph(free, true, false), [0, 0], [1, 1], '[1 1]'],
  ['only down where one falls', new Graph(free, false, false, true), [0, 2], [1, 1], ''],
  [
    'along the ground on which one has fallen',
    new Graph(free, false, true, true),
    [0, 2],
    [2, 0],
    '[0 1] [0 0] [1 0] [2 0]',
  ],
  ['not into a wall', new Graph(gridOf('..', '.#')), [0, 0], [1, 1], ''],
  ['nowhere, who is there already', new Graph(free), [1, 1], [1, 1], ''],
] as [string, Graph, Cell, Cell, string][])('a way leads %s', (_, graph, from, to, way) => {
  expect(wayIn(graph, from, to)).toBe(way);
  expect(wayIn(graph, from, to)).toBe(way); // nothing is left of the first search
});

test('the cheaper way is taken, though it is longer', () => {
  const graph = new Graph(createGrid(3, 2), false);
  graph.setWeight([1, 0], 5);
  expect(wayIn(graph, [0, 0], [2, 0])).toBe('[0 1] [1 1] [2 1] [2 0]');
});

beforeEach(() => PathFinder.ins.clear());

const place = (name: string, record: LayoutRecord) => {
  const node = new Node(name);
  ChaseGameRules.placeObject(record, node);
  return node;
};

test('objects of a level stand in their cells, and the way leads around those that don’t move', () => {
  const record: LayoutRecord = [1, 2, 4, 0, 2, 2];
  const [left, right] = [PathFinder.ins.toPos({ x: 1, y: 0 }), PathFinder.ins.toPos({ x: 4, y: 0 })];
  const steps = () => PathFinder.ins.getPath({ x: left[0], y: left[1] }, { x: right[0], y: right[1] }).length;
  const goat = place('goat', record);
  expect([goat.x, goat.y, goat.angle, steps()]).toEqual([-150, -773, 90, 3]);
  const brick = place('brick1', record);
  expect([brick.x, brick.y, steps()]).toEqual([-150, -750, 5]);
  ChaseGameRules.clearObject(record, brick);
  expect(steps()).toBe(3);
});

test('a seesaw stays in the middle, and its parts stand in the cells', () => {
  const seesaw = new Node('seesaw');
  for (const name of ['board', 'foot']) seesaw.addChild(new Node(name));
  ChaseGameRules.placeObject([1, 2, 4, 0, 2, 2], seesaw);
  expect([seesaw, ...seesaw.children].map(({ x, y }) => [x, y])).toEqual([
    [0, 0],
    [-150, -750],
    [-150, -750],
  ]);
});

test('no way leads to a place outside the field', () => {
  expect(PathFinder.ins.getPath({ x: 0, y: 0 }, { x: 400, y: 0 })).toEqual([]);
});

test.each([
  [0, 1, 6, 1, 2],
  [5, 1, 8, 1.4, 2.3],
  [10, 1, 11, 2.2, 3.1],
  [10, 2, 11, 6.16, 3.1],
  [300, 1, 14, 13, 12],
])('on level %i at speed %i', (level, timeScale, enemies, pushPower, rayReach) => {
  const before = { ...ChaseGameRules };
  ChaseGameRules.timeScale = timeScale;
  ChaseGameRules.setDifficulty(level);
  expect(ChaseGameRules.enemyCount(level)).toBe(enemies);
  expect(ChaseGameRules.pushPower).toBeCloseTo(pushPower);
  expect(ChaseGameRules.rayReach).toBeCloseTo(rayReach);
  Object.assign(ChaseGameRules, before);
});
