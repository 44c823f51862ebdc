import { beforeEach, expect, test } from 'vitest';
import { engine } from '../Engine';
import { clock } from '../headless/drivers';
import { drag, press, release, tap } from '../headless/touch';
import type { NodeTouchEvent } from '../input/NodeTouchEvent';
import { touches } from '../input/touches';
import { Node } from '../Node';
import { PageView } from './PageView';
import { ScrollView } from './ScrollView';

let log: string[];
beforeEach(() => {
  log = [];
});

/** A view of 200 x 400 in the middle of the screen. */
function scroller(size: [number, number], anchor: [number, number] = [0.5, 0.5], cls = ScrollView): ScrollView {
  const node = new Node('list');
  const view = new Node('view');
  const content = new Node('content');
  for (const part of [node, view]) part.setSize(200, 400);
  content.setSize(...size);
  content.setAnchor(...anchor);
  view.addChild(content);
  node.addChild(view);
  const scroll = node.addComponent(cls);
  scroll.content = content;
  for (const type of ['scroll-began', 'scroll-ended', 'bounce', 'page-turned']) node.on(type, () => log.push(type));
  engine.root.addChild(node);
  scroll.scrollToTop();
  scroll.scrollToLeft();
  engine.step();
  log = [];
  return scroll;
}

const MIDDLE = { x: 360, y: 640 };
const above = (y: number) => ({ x: MIDDLE.x, y: MIDDLE.y + y });

test.each([
  [0, 1],
  [0.5, 0.5],
  [1, 0],
])('places count from the top left, wherever the anchor is: %d, %d', (...anchor) => {
  const scroll = scroller([500, 1000], anchor);
  expect(scroll.maxOffset()).toEqual({ x: 300, y: 600 });
  const offsetAfter = (act: () => void) => {
    act();
    const { x, y } = scroll.offset();
    return [Math.round(x) + 0, Math.round(y) + 0];
  };
  expect(offsetAfter(() => scroll.scrollTo(100, 250))).toEqual([-100, 250]);
  expect(offsetAfter(() => scroll.scrollTo(-5, 9999))).toEqual([0, 600]);
  expect(offsetAfter(() => scroll.scrollToRight())).toEqual([-300, 600]);
  expect(offsetAfter(() => scroll.scrollToPercent(0, 1))).toEqual([0, 0]);
  expect(offsetAfter(() => scroll.scrollTo(100, 250))).toEqual([-100, 250]);
  // Growing keeps the place, shrinking keeps it as far as it can.
  expect(offsetAfter(() => scroll.content!.setSize(800, 2000))).toEqual([-100, 250]);
  expect(offsetAfter(() => scroll.content!.setSize(250, 500))).toEqual([-50, 100]);
  expect(offsetAfter(() => scroll.content!.parent!.setSize(240, 450))).toEqual([-10, 50]);
  expect(offsetAfter(() => scroll.content!.setSize(100, 100))).toEqual([0, 0]);
  expect(offsetAfter(() => scroll.content!.setSize(500, 1000))).toEqual([0, 0]);
});

test('a timed scroll tells its end once, even when there is nothing to do', () => {
  const scroll = scroller([200, 1000]);
  const cases: [string, () => void, number?][] = [
    ['to another place', () => scroll.scrollTo(0, 300, 0.5), 300],
    ['to the same place', () => scroll.scrollTo(0, 300, 0.5), 300],
    ['replaced by a longer one', () => [scroll.scrollTo(0, 0, 0.2), scroll.scrollTo(0, 100, 0.5)], 100],
    ['overtaken by a jump', () => [scroll.scrollTo(0, 0, 0.5), scroll.scrollTo(0, 200)], 200],
    ['to an end that moves away', () => [scroll.scrollToBottom(0.5), scroll.content!.setSize(200, 1400)], 1000],
    ['stopped by a finger', () => [scroll.scrollToTop(0.5), tap(MIDDLE)]],
  ];
  for (const [name, act, place] of cases) {
    log = [];
    act();
    if (scroll.isAutoScrolling) expect(log, name).toEqual([]);
    clock.advance(1);
    expect(log, name).toEqual(['scroll-ended']);
    expect(scroll.isAutoScrolling, name).toBe(false);
    if (place !== undefined) expect(scroll.offset().y, name).toBeCloseTo(place);
  }
  log = [];
  scroll.scrollToTop(0.5);
  scroll.stop();
  clock.advance(1);
  expect(log).toEqual([]);
});

test('the content follows the finger, and comes back from beyond its end', () => {
  const scroll = scroller([200, 1000]);
  press(MIDDLE);
  drag(above(100));
  expect(scroll.offset().y).toBeCloseTo(100);
  expect(scroll.isScrolling).toBe(true);
  release();
  expect(log).toEqual(['scroll-began', 'scroll-ended']);

  log = [];
  press(MIDDLE);
  drag(above(-180));
  expect(scroll.offset().y).toBeLessThan(-20);
  release();
  expect([scroll.isScrolling, scroll.isAutoScrolling]).toEqual([false, true]);
  clock.advance(1);
  expect(scroll.offset().y).toBeCloseTo(0);
  expect(log).toEqual(['scroll-began', 'bounce', 'scroll-ended']);

  scroll.elastic = false;
  press(MIDDLE);
  drag(above(-180));
  expect(scroll.offset().y).toBeCloseTo(0);
  release();
});

test('a thrown content glides on, never past its end for good', () => {
  const scroll = scroller([200, 5000]);
  const fling = (way: number) => {
    touches.down(0, 360, 640);
    for (let i = 1; i <= 5; i++) {
      touches.move(0, 360, 640 + (way * i) / 5);
      engine.step();
    }
    touches.up(0, 360, 640 + way);
    engine.step();
    const left = scroll.offset().y;
    clock.advance(5);
    return scroll.offset().y - left;
  };
  expect(fling(100)).toBeGreaterThan(100);
  expect(log).toEqual(['scroll-began', 'scroll-ended']);
  scroll.scrollTo(0, 4500);
  log = [];
  fling(150);
  expect(scroll.offset().y).toBeCloseTo(4600);
  expect(log).toEqual(['scroll-began', 'bounce', 'scroll-ended']);
  scroll.inertia = false;
  expect(fling(-100)).toBeCloseTo(0);
});

test('hidden while it is dragged, a list lies in order when it is shown again', () => {
  const scroll = scroller([200, 1000]);
  press(MIDDLE);
  drag(above(-100));
  scroll.node.active = false;
  expect(log).toEqual(['scroll-began', 'scroll-ended']);
  scroll.node.active = true;
  release();
  expect(scroll.offset().y).toBeCloseTo(0);
  expect(scroll.isScrolling).toBe(false);
});

test('another node may hand its touches over', () => {
  const scroll = scroller([200, 1000]);
  const handle = new Node('handle');
  handle.setSize(50, 50);
  handle.x = 300;
  engine.root.addChild(handle);
  handle.on('touch-start', (event: NodeTouchEvent) => scroll.press(event));
  handle.on('touch-move', (event: NodeTouchEvent) => scroll.move(event));
  handle.on('touch-end', (event: NodeTouchEvent) => scroll.release(event));
  press(handle);
  drag({ x: 660, y: 660 });
  release();
  expect(scroll.offset().y).toBeCloseTo(20);
  expect(log).toEqual(['scroll-began', 'scroll-ended']);
});

test('a page view rests on pages and stays within them', () => {
  const pages = scroller([600, 400], [0.5, 0.5], PageView) as PageView;
  for (let i = 0; i < 3; i++) {
    const page = new Node(`page${i}`);
    page.setSize(200, 400);
    page.x = (i - 1) * 200;
    pages.content!.addChild(page);
  }
  const state = () => [pages.currentPage, Math.round(-pages.offset().x) + 0, log.splice(0).join()];
  const swipe = (way: number) => {
    press(MIDDLE);
    drag({ x: MIDDLE.x + way, y: MIDDLE.y });
    release();
    clock.advance(1);
    return state();
  };
  expect(swipe(-60)).toEqual([0, 0, 'scroll-began,scroll-ended']);
  expect(swipe(-120)).toEqual([1, 200, 'scroll-began,page-turned,scroll-ended']);
  pages.currentPage = 7;
  expect(state()).toEqual([2, 400, 'page-turned']);
  expect(swipe(-120)).toEqual([2, 400, 'scroll-began,bounce,scroll-ended']);
  pages.scrollToPage(0, 0.5);
  tap(MIDDLE);
  clock.advance(1);
  expect(state()).toEqual([0, 0, 'page-turned,scroll-ended']);
  pages.currentPage = 1;
  pages.content!.setSize(800, 400);
  for (const page of pages.pages) page.x -= 100;
  engine.step();
  expect(state()).toEqual([1, 200, 'page-turned']);
});
