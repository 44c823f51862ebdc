/*
 * Drives a LoopScrollLayout with swipes, jumps, new counts and growing cells on the headless
 * engine. The loop helper builds the view and returns its layout; a test then calls total and
 * advances the clock, because cells are made in update, a few per frame. A painter names each
 * cell's node after the index it is given, and seen reads those names back in order of place, so a
 * string such as '3 4 5 6' tells both what was drawn and where it stands.
 */
import { expect, test, vi } from 'vitest';
import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { Prefab } from '../../../engine/assets/Prefab';
import { Label } from '../../../engine/components/Label';
import { Widget } from '../../../engine/components/Widget';
import { engine } from '../../../engine/Engine';
import { clock } from '../../../engine/headless/drivers';
import { drag, press, release } from '../../../engine/headless/touch';
import { BoundHandler } from '../../../engine/input/BoundHandler';
import { instantiate } from '../../../engine/instantiate';
import type { Node } from '../../../engine/Node';
import { comp, type Fields, node, record, ref } from '../../../engine/prefab';
import { ItemDisplayConfig } from '../../../net/entity/ItemDisplayConfig';
import type { ItemEntity } from '../../../net/entity/ItemEntity';
import { LoopScrollCell } from './LoopScrollCell';
import { LoopDirection, LoopOrder, LoopScrollLayout } from './LoopScrollLayout';
import { LoopScrollView } from './LoopScrollView';

const MIDDLE = { x: 360, y: 640 };

@RegisterClass('LoopPainter')
class LoopPainter extends BaseComponent {
  /**
   * The name is the only trace of a drawing, so a cell that moved without being drawn anew would
   * show its old index in seen.
   */
  paint(cell: Node, index: number) {
    cell.name = `${index}`;
  }
}

/** A view of 400 x 400 with cells of 100 x 100. */
function loop(fields: Fields<LoopScrollLayout> = {}): LoopScrollLayout {
  const painter = record(BoundHandler, { target: ref('loop'), component: 'LoopPainter', handler: 'paint' });
  const prefab = node(
    'loop',
    { size: [400, 400] },
    comp(LoopScrollView, { content: ref('content'), inertia: false }),
    comp(LoopPainter),
    node(
      'view',
      { size: [400, 400] },
      node('content', comp(LoopScrollLayout, { renderHandlers: [painter], ...fields })),
    ),
  );
  const root = instantiate(new Prefab(prefab));
  const layout = root.find('view/content')!.getComponent(LoopScrollLayout)!;
  // Set before the root joins the engine, so it is there when update makes the first cell. At the
  // default fillRatio of 2, a view of 400 needs 800 of cells, which is eight.
  layout.prefab = new Prefab(node('cell', { size: [100, 100] }));
  engine.root.addChild(root);
  return layout;
}

/** The cells inside the view, from the top or from the left. */
function seen({ node, isVertical }: LoopScrollLayout): string {
  const view = node.parent!.worldRect();
  // y grows upwards, so its negative sorts from the top down.
  const place = (cell: Node) => (isVertical ? -cell.y : cell.x);
  // Spare cells wait beyond both ends of the view; testing the center drops them, along with a
  // cell that is less than half inside.
  const inside = node.children.filter(cell => {
    const { center } = cell.worldRect();
    return view.contains(center);
  });
  return [...inside]
    .sort((a, b) => place(a) - place(b))
    .map(cell => cell.name)
    .join(' ');
}

/**
 * Inertia is off, so 300 moves the list by three cells. The second afterwards gives a list that
 * was pulled past its end time to come back.
 */
const swipe = (x: number, y: number) => {
  press(MIDDLE);
  drag({ x: MIDDLE.x + x, y: MIDDLE.y + y });
  release();
  clock.advance(1);
};

// The expected strings read from the top or the left whatever the order, so a backward list starts
// as '3 2 1 0'.
test.each([
  ['down', LoopDirection.Vertical, LoopOrder.Forward, [0, 300], '0 1 2 3', '3 4 5 6', '16 17 18 19'],
  ['up', LoopDirection.Vertical, LoopOrder.Backward, [0, -300], '3 2 1 0', '6 5 4 3', '19 18 17 16'],
  ['to the right', LoopDirection.Horizontal, LoopOrder.Forward, [-300, 0], '0 1 2 3', '3 4 5 6', '16 17 18 19'],
  ['to the left', LoopDirection.Horizontal, LoopOrder.Backward, [300, 0], '3 2 1 0', '6 5 4 3', '19 18 17 16'],
] as const)('a few cells run %s through the whole list', (_, direction, order, [x, y], first, next, last) => {
  const layout = loop({ direction, order });
  layout.total(20);
  clock.advance(0.1);
  const cells = [...layout.node.children];
  expect(seen(layout)).toBe(first);
  swipe(x, y);
  expect(seen(layout)).toBe(next);
  // Eight more swipes ask for 2400, while only 1600 lies between the first and the last position,
  // so this also runs against the end.
  for (let i = 0; i < 8; i++) swipe(x, y);
  expect(seen(layout)).toBe(last);
  for (let i = 0; i < 8; i++) swipe(-x, -y);
  expect(seen(layout)).toBe(first);
  layout.scrollToTail();
  expect(seen(layout)).toBe(last);
  layout.scrollToHead(0.5);
  clock.advance(1);
  expect(seen(layout)).toBe(first);
  // The same eight nodes served all twenty elements. Their order as children never changes; only
  // the order in layout.cells does.
  expect(layout.node.children).toEqual(cells);
  expect(cells).toHaveLength(8);
});

test('a looping end goes on with the other one', () => {
  const layout = loop({ headLoop: true, tailLoop: true });
  layout.total(10);
  clock.advance(0.1);
  swipe(0, -300);
  expect(seen(layout)).toBe('7 8 9 0');
  // The cells now hold 4 to 9, then 0 and 1. The footer's index 1 is no overrun of the count, so
  // total draws the same indices again.
  layout.total(10);
  expect(seen(layout)).toBe('7 8 9 0');
  for (let i = 0; i < 4; i++) swipe(0, 300);
  // Four swipes are twelve cells: from 7 that leads to 19, which is 9 in a list of ten.
  expect(seen(layout)).toBe('9 0 1 2');
  // The cells are renumbered from 0 first, and a timed scroll passes no end, so it stops at 0
  // instead of looping on to 9.
  layout.scrollToHead(0.5);
  clock.advance(1);
  expect(seen(layout)).toBe('0 1 2 3');
});

test('a shorter list keeps its place as far as it can', () => {
  const layout = loop();
  layout.total(20);
  clock.advance(0.1);
  for (let i = 0; i < 5; i++) swipe(0, 300);
  expect(seen(layout)).toBe('15 16 17 18');
  // The cells hold 12 to 19, eight too many for a count of 12, so they become 4 to 11 in the same
  // places. The fourth one is at the top of the view, hence 7.
  layout.total(12);
  clock.advance(0.1);
  expect(seen(layout)).toBe('7 8 9 10');
  // The two cells that are kept stood above the view, so this also needs the list to come back to
  // its top.
  layout.total(2);
  clock.advance(0.1);
  expect(seen(layout)).toBe('0 1');
  expect(layout.cells[0]!.node.worldRect().top).toBe(layout.node.parent!.worldRect().top);
  layout.total(0);
  clock.advance(0.1);
  expect(layout.node.children).toEqual([]);
});

test('whoever waits for the cells can go to the end at once; a view that grows there shows more before it', async () => {
  const layout = loop();
  // The second call to total settles the first promise, so replaced resolves although no cell has
  // been made yet.
  const replaced = layout.total(5);
  const filled = layout.total(20);
  await replaced;
  expect(layout.cells).toEqual([]);
  clock.advance(0.1);
  await filled;
  layout.scrollToTail();
  expect(seen(layout)).toBe('16 17 18 19');
  // A height of 1000 asks for 2000 of cells, all twenty. The list holds 12 to 19 and has nothing
  // after them, so the twelve new cells go in before the header.
  layout.node.parent!.height = 1000;
  clock.advance(1);
  expect(layout.cells.map(cell => cell.index)).toEqual(Array.from({ length: 20 }, (_, index) => index));
  expect(seen(layout)).toBe('10 11 12 13 14 15 16 17 18 19');
});

test('a cell may grow along the list, not across it', () => {
  const layout = loop();
  layout.total(20);
  clock.advance(0.1);
  // These are bound functions, not rectangles, so each call below measures the cell as it is by
  // then.
  const [first, second, third] = layout.cells.map(cell => cell.node.rect.bind(cell.node));
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  // Only the width of 50 is taken back and warned about; the height of 200 stays, and the second
  // cell moves down to the new lower edge.
  layout.cells[0]!.node.setSize(50, 200);
  expect(warn).toHaveBeenCalledOnce();
  expect([first!().width, second!().top]).toEqual([400, first!().y]);
  // The scale across the list returns to 1, but along it 0.5 holds: 200 becomes 100.
  layout.cells[0]!.node.setScale(0.5);
  expect(warn).toHaveBeenCalledTimes(2);
  const { scaleX, width } = layout.cells[0]!.node;
  expect([scaleX, width, first!().height, second!().top]).toEqual([1, 400, 100, first!().y]);
  layout.cells[1]!.node.height = 300;
  expect([second!().top, third!().top]).toEqual([first!().y, second!().y]);
});

test('a short list stays at its start while its cells grow', () => {
  const layout = loop();
  layout.total(2);
  clock.advance(0.1);
  // Both cells together are 300 long, still less than the view, so the first one must be put back
  // at the upper edge, at once and without a frame.
  layout.cells[0]!.node.height = 200;
  expect(layout.cells[0]!.node.worldRect().top).toBe(layout.node.parent!.worldRect().top);
});

test('a cell is an icon for its own parts, and no widget may move it', () => {
  // spyOn hands back a spy that is already in place, with its calls, so the count is cleared
  // first.
  const warn = vi.spyOn(console, 'warn').mockClear().mockReturnValue();
  const layout = loop();
  const part = (name: string) => node(name, comp(Label, { string: '原样' }));
  // Only the name label is wired up. The part called num must keep its text although the config
  // carries a num of 5, since a LoopScrollCell doesn't look for parts by itself.
  const fields = { showName: true, nameLabel: ref('own', Label) };
  layout.prefab = new Prefab(
    node(
      'cell',
      { size: [100, 100] },
      comp(Widget, { top: 7 }),
      comp(LoopScrollCell, fields),
      part('own'),
      part('num'),
    ),
  );
  layout.total(1);
  clock.advance(0.1);
  const [{ node: cell }] = layout.cells as [LoopScrollCell];
  const thing = { displayConfig: () => Object.assign(new ItemDisplayConfig(), { name: '灵石', num: 5 }) };
  cell.getComponent(LoopScrollCell)!.loader = thing as unknown as ItemEntity;
  expect(['own', 'num'].map(name => cell.find(name)!.getComponent(Label)!.string)).toEqual(['灵石', '原样']);
  // The one warning is for the widget. Stretching a new cell from 100 to the width of the view
  // gives none.
  expect(warn).toHaveBeenCalledOnce();
  // With the widget still at work, its top of 7 could hold the cell away from the edge.
  expect(cell.worldRect().top).toBe(layout.node.parent!.worldRect().top);
});
