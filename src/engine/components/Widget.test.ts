/*
 * Places widgets in a root of 720 × 1280 and compares their world rectangles, whose origin is the
 * lower left corner. A widget aligns during the engine's step unless `align` is called, so what a
 * test changes before stepping still counts.
 */
import { afterEach, expect, test } from 'vitest';
import { engine } from '../Engine';
import { Node } from '../Node';
import { Label } from './Label';
import { Widget } from './Widget';

// The tests share one engine, and some resize it.
afterEach(() => engine.resize(720, 1280));

function aligned(fields: Partial<Widget>, parent = engine.root): Node {
  const node = new Node('aligned');
  node.setSize(100, 50);
  // The distances are set before the node enters the tree, where enabling asks for the alignment.
  Object.assign(node.addComponent(Widget), fields);
  parent.addChild(node);
  return node;
}

const placeOf = (node: Node) => {
  const { x, y, width, height } = node.worldRect();
  return [x, y, width, height];
};

test.each([
  ['two edges', { left: 10, top: 20 }, [10, 1210, 100, 50]],
  ['the other two, outside', { right: -10, bottom: -20 }, [630, -20, 100, 50]],
  ['opposite edges stretch', { left: 10, right: 20, top: 0, bottom: 0 }, [10, 0, 690, 1280]],
  ['the middle', { centerX: 5, centerY: -5 }, [315, 610, 100, 50]],
  ['shares of the parent', { left: '10%', bottom: '50%' }, [72, 640, 100, 50]],
] as const)('%s', (_, fields, place) => {
  const node = aligned(fields);
  // The edges must come out the same wherever the origin lies, here 0.2 from the left and at the
  // top.
  node.setAnchor(0.2, 1);
  engine.step();
  expect(placeOf(node)).toEqual(place);
});

test('a scaled or mirrored node keeps its edges too', () => {
  const node = aligned({ left: 10, right: 10 });
  node.setAnchor(0, 0.5);
  node.setScale(-2, 1);
  engine.step();
  expect(placeOf(node)[0]).toBe(10);
  // The space of 720 - 20 = 700 is halved by the scale of 2; its sign only turns the node around.
  expect(node.width).toBe(350);
});

test('aligns when the parent changes its size, parents first, and otherwise lets the node be moved', () => {
  const outer = aligned({ top: 0, bottom: 0 });
  const inner = aligned({ top: 0 }, outer);
  engine.step();
  inner.y = 0;
  engine.step();
  expect(inner.y).toBe(0);
  engine.resize(720, 1600);
  engine.step();
  expect(inner.worldRect().top).toBe(1600);
});

test('what is aligned at once can be moved at once', () => {
  const node = aligned({ left: 0, right: 0 });
  node.getComponent(Widget)!.align();
  node.setScale(0.5);
  engine.step();
  // `align` also drops the waiting request. Otherwise the step would stretch the node to 720 / 0.5
  // = 1440 and put its left edge at 0, not 180.
  expect(placeOf(node)[0]).toBe(180);
});

test('everything keeps its place while the page is hidden and has no size', () => {
  const node = aligned({ right: 10, top: 0 });
  engine.step();
  const before = placeOf(node);
  engine.resize(0, 0);
  engine.step();
  expect(placeOf(node)).toEqual(before);
});

test('a text that finds its size after the alignment still ends at the edge', () => {
  const node = aligned({ right: 10 });
  node.addComponent(Label).string = '一二三';
  engine.step();
  // The label's new width makes the widget place the node again within the same frame.
  expect(node.worldRect().right).toBe(710);
  node.getComponent(Widget)!.right = 20;
  node.getComponent(Widget)!.align();
  expect(node.worldRect().right).toBe(700);
});
