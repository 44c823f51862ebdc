/*
 * Checks where a layout puts its children and which sizes it changes, for rows, columns and grids.
 * A change only requests an arrangement, so the tests run an engine step before they read places
 * or sizes; the last one calls `layoutNow` instead.
 */
import { beforeEach, expect, test } from 'vitest';
import { engine } from '../Engine';
import { Size } from '../math';
import { Node } from '../Node';
import { Label } from './Label';
import { Layout } from './Layout';

let box: Node;
let layout: Layout;
beforeEach(() => {
  box = new Node('box');
  box.setSize(100, 100);
  // With the anchor in the upper left corner, the children's coordinates count from there, as the
  // expected places do.
  box.setAnchor(0, 1);
  layout = box.addComponent(Layout);
  engine.root.addChild(box);
});

function addCells(...sizes: [width: number, height: number][]): Node[] {
  return sizes.map(([width, height]) => {
    const cell = new Node('cell');
    cell.setSize(width, height);
    box.addChild(cell);
    return cell;
  });
}

/** Left and top edges, from the box's upper left corner. */
const places = () => box.children.map(child => [child.rect().x, -child.rect().top]);

const usual = { paddingLeft: 5, paddingTop: 7, spacingX: 2, spacingY: 3 };

// The cells are 20, 30 and 10 wide. In a row they start at 5, 5 + 20 + 2 = 27 and 27 + 30 + 2 =
// 59; with a right padding of 1 the box becomes 59 + 10 + 1 = 70 wide. The first grid has 100 - 5
// - 35 = 60 to fill: two cells take 52, the third would need 64 and starts a new row at 7 + 20 + 3
// = 30.
test.each([
  [
    'a row changes only x',
    { type: 'horizontal' },
    [
      [5, -5],
      [27, -10],
      [59, -5],
    ],
    [100, 100],
  ],
  [
    'a row to the left',
    { type: 'horizontal', directionX: 'left' },
    [
      [80, -5],
      [48, -10],
      [36, -5],
    ],
    [100, 100],
  ],
  [
    'a row that fits its box',
    { type: 'horizontal', resizeMode: 'container', paddingRight: 1 },
    [
      [5, -5],
      [27, -10],
      [59, -5],
    ],
    [70, 100],
  ],
  [
    'a column, overlapping',
    { type: 'vertical', spacingY: -5 },
    [
      [-10, 7],
      [-15, 12],
      [-5, 27],
    ],
    [100, 100],
  ],
  [
    'a column upwards',
    { type: 'vertical', directionY: 'up' },
    [
      [-10, 90],
      [-15, 67],
      [-5, 54],
    ],
    [100, 100],
  ],
  [
    'children share a row',
    { type: 'horizontal', resizeMode: 'children', paddingLeft: 0, spacingX: 5 },
    [
      [0, -5],
      [35, -10],
      [70, -5],
    ],
    [100, 100],
  ],
  [
    'a grid breaks its rows',
    { type: 'grid', resizeMode: 'container', paddingRight: 35 },
    [
      [5, 7],
      [27, 7],
      [5, 30],
    ],
    [100, 40],
  ],
  [
    'a grid by columns',
    { type: 'grid', startAxis: 'vertical', resizeMode: 'container', paddingBottom: 55 },
    [
      [5, 7],
      [5, 20],
      [37, 7],
    ],
    [47, 100],
  ],
  [
    'a grid of equal cells',
    { type: 'grid', resizeMode: 'children', cellSize: new Size(40, 30) },
    [
      [5, 7],
      [47, 7],
      [5, 40],
    ],
    [100, 100],
  ],
] as const)('%s', (_, fields, expected, size) => {
  // The different heights show that a row leaves y alone, and that a grid's next row starts below
  // the tallest cell.
  addCells([20, 10], [30, 20], [10, 10]);
  Object.assign(layout, usual, fields);
  engine.step();
  expect(places()).toEqual(expected);
  expect([box.width, box.height]).toEqual(size);
});

test('scaled cells that fill a row exactly stay in it', () => {
  // Five cells of 96 * 0.8 = 76.8 and four gaps of 10 make 424, but the sum of the fractions may
  // come out a little larger.
  box.width = 424;
  Object.assign(layout, { type: 'grid', affectedByScale: true, spacingX: 10 });
  const cells = addCells(...Array.from({ length: 5 }, (): [number, number] => [96, 96]));
  for (const cell of cells) cell.setScale(0.8);
  engine.step();
  expect(new Set(cells.map(cell => cell.y)).size).toBe(1);
});

test('follows what happens to its children, and rests while disabled', () => {
  Object.assign(layout, { type: 'horizontal', resizeMode: 'container' });
  const [a, b, c] = addCells([10, 10], [20, 10], [30, 10]) as [Node, Node, Node];
  const widthAfter = (change: () => void) => {
    change();
    engine.step();
    return box.width;
  };
  expect(widthAfter(() => {})).toBe(60);
  // An inactive child takes neither room nor spacing: 20 + 30 remain.
  expect(widthAfter(() => void (a.active = false))).toBe(50);
  expect(widthAfter(() => void (b.width = 25))).toBe(55);
  // Scale does not count yet. Once it does, the width is 25 + 2 * 30 = 85.
  expect(widthAfter(() => c.setScale(2))).toBe(55);
  expect(widthAfter(() => void (layout.affectedByScale = true))).toBe(85);
  // A mirrored child takes as much room as an unmirrored one, and its left edge still follows its
  // neighbour at 25.
  expect(widthAfter(() => c.setScale(-1, 1))).toBe(55);
  expect(c.rect().x).toBe(25);
  c.siblingIndex = 0;
  engine.step();
  expect([c.rect().x, b.rect().x]).toEqual([0, 30]);
  layout.enabled = false;
  // While disabled the layout ignores the removal, and on being enabled it catches up: only the
  // child of width 25 is left.
  expect(widthAfter(() => c.removeFromParent())).toBe(55);
  expect(widthAfter(() => void (layout.enabled = true))).toBe(25);
});

test('sizes inside sizes are final at the end of the frame, and at once when asked', () => {
  const inner = addCells([0, 30])[0]!;
  // The outer width depends on the inner one, which depends on the label: 10 of padding and 20 of
  // text make 30, and with four letters 10 + 40 = 50.
  Object.assign(inner.addComponent(Layout), { type: 'horizontal', resizeMode: 'container', paddingLeft: 10 });
  const label = new Node('text').addComponent(Label);
  inner.addChild(label.node);
  Object.assign(layout, { type: 'horizontal', resizeMode: 'container' });
  Object.assign(label, { string: 'ab', fontSize: 20 });
  engine.step();
  expect(box.width).toBe(30);
  label.string = 'abcd';
  // No step has run since the text changed, so this call has to measure the label, then fit the
  // inner box, then the outer one.
  layout.layoutNow();
  expect(box.width).toBe(50);
});
