/*
 * Checks which nodes the draw list reports and in what order, where masks let points through, and
 * how arcs normalise their angles. Before each test a fresh four-node tree is hung under the
 * engine's root, and tests change it in place and then read it back. The arc cases need no tree
 * and look only at recorded commands.
 */
import { beforeEach, expect, test } from 'vitest';
import { Prefab } from './assets/Prefab';
import { Graphics } from './components/Graphics';
import { Mask } from './components/Mask';
import { drawList } from './drawList';
import { engine } from './Engine';
import { instantiate } from './instantiate';
import type { Node } from './Node';
import { comp, node } from './prefab';

const DEGREES = Math.PI / 180;

function picture(name: string, ...parts: Parameters<typeof node>[1][]) {
  return node(name, comp(Graphics), ...parts);
}

/**
 * `late` is declared before `early`, so only its `zIndex` can put it last in the drawing order.
 */
let root: Node;
beforeEach(() => {
  root = instantiate(
    new Prefab(
      picture(
        'root',
        { at: [100, 0], scale: 2, opacity: 51 },
        picture('late', { at: [10, 5], opacity: 127.5, zIndex: 1 }),
        picture('early', { size: [10, 10] }, comp(Mask), picture('masked')),
      ),
    ),
  );
  // Each picture needs something filled, since the draw list leaves out components that are empty.
  for (const graphics of root.getComponentsInChildren(Graphics)) {
    graphics.circle(0, 0, 1);
    graphics.fill();
  }
  engine.root.addChild(root);
  engine.step();
});
const names = () => drawList().map(entry => entry.component.node.name);

test('gives what is drawn, from the lowest up, with all that its ancestors do to it', () => {
  expect(names()).toEqual(['root', 'early', 'masked', 'late']);
  const [, , masked, late] = drawList();
  // Opacities multiply on the way down: 51 / 255 is 0.2, 127.5 / 255 is 0.5, together 0.1. The
  // point (1, 0) moves by `late`'s place (10, 5) to (11, 5) in the root's space.
  expect([late!.opacity, late!.matrix.apply({ x: 1, y: 0 })]).toEqual([0.1, root.toWorld({ x: 11, y: 5 })]);
  expect([masked!.clips.map(mask => mask.node.name), late!.clips]).toEqual([['early'], []]);
});

test.each<[string, (early: Node) => void]>([
  ['inactive', early => void (early.active = false)],
  ['transparent', early => void (early.opacity = 0)],
  ['hidden by its view', early => void (early.hiddenByView = true)],
  ['culled by its list', early => void (early.culled = true)],
  ['parked far away', early => void (early.x = Number.MAX_VALUE)],
])('%s nodes are not drawn, nor is what stands below them', (_, hide) => {
  hide(root.getChild('early')!);
  expect(names()).toEqual(['root', 'late']);
});

test.each<[string, (mask: Mask) => void, boolean[]]>([
  ['its node’s rectangle', () => {}, [true, true, false]],
  ['the ellipse in it', mask => void (mask.type = 'ellipse'), [true, false, false]],
  [
    'a drawn sector',
    mask => {
      mask.drawShape = graphics => {
        graphics.moveTo(0, 0);
        graphics.arc(0, 0, 20, 0, 90 * DEGREES);
        graphics.fill();
      };
    },
    [false, true, true],
  ],
])('a mask lets through %s', (_, shape, inside) => {
  // Points are in the mask node's own space. (4.5, 4.5) lies in the 10 by 10 rectangle but about
  // 6.4 from the middle, outside an ellipse of radius 5. The sector reaches 20, so it accepts (9,
  // 9) beyond the rectangle.
  const mask = root.getChild('early')!.getComponent(Mask)!;
  shape(mask);
  const points = [
    { x: -4, y: 1 },
    { x: 4.5, y: 4.5 },
    { x: 9, y: 9 },
  ];
  expect(points.map(point => mask.contains(mask.node.toWorld(point)))).toEqual(inside);
});

test.each([
  ['a quarter', 0, 90, true, 90],
  ['the other way round', 0, 90, false, -270],
  ['past the start', 90, 0, true, 360],
  ['nothing', 90, 90, true, 90],
  ['everything', 0, 720, true, 360],
])('an arc draws %s', (_, from, to, counterClockwise, end) => {
  // The end angle carries the direction: from 90 on to 0 counterclockwise is stored as 360, a
  // sweep of 270.
  const graphics = new Graphics();
  graphics.arc(0, 0, 1, from * DEGREES, to * DEGREES, counterClockwise);
  expect(graphics.commands).toEqual([expect.objectContaining({ to: expect.closeTo(end * DEGREES) })]);
});
