/*
 * Sends simulated fingers through the engine and compares which nodes hear start, move, end and
 * cancel, and in what order. Pads write to one shared log; heardBy empties it before an action and
 * returns what that action added. Raw calls on touches only queue their work, so tests that use
 * them step the engine before they read the outcome.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { InputBlocker } from '../components/InputBlocker';
import { Mask } from '../components/Mask';
import { ScrollView } from '../components/ScrollView';
import { engine } from '../Engine';
import { clock } from '../headless/drivers';
import { drag, interrupt, press, release, tap } from '../headless/touch';
import { Node } from '../Node';
import { setErrorReporter } from '../report';
import type { NodeTouchEvent } from './NodeTouchEvent';
import { touches } from './touches';

let log: string[];
beforeEach(() => {
  log = [];
});

/** A square of 100 in the middle of its parent that writes down what it hears. */
function pad(name: string, parent = engine.root, x = 0): Node {
  const node = quiet(name, parent, x);
  for (const type of ['start', 'move', 'end', 'cancel']) {
    node.on(`touch-${type}`, (event: NodeTouchEvent) => {
      log.push(`${name} ${event.simulated ? 'simulated ' : ''}${type}`);
    });
  }
  return node;
}

/**
 * Without listeners or a blocker the search passes it over, so it serves as a parent, or as a
 * place to tap that leaves the touch to others.
 */
function quiet(name: string, parent = engine.root, x = 0): Node {
  const node = new Node(name);
  node.setSize(100, 100);
  node.x = x;
  parent.addChild(node);
  return node;
}

const heardBy = (act: () => void) => {
  log = [];
  act();
  return log.join(', ');
};
/**
 * A pad of 100 at x = 0 in the root covers 310 to 410 across and 590 to 690 upwards around this
 * point.
 */
const MIDDLE = { x: 360, y: 640 };

// Icon has no listener, so the search passes it and button claims the touch; window hears it only
// because the claimer's events bubble.
test('the topmost node that listens gets the touch, and its ancestors hear it', () => {
  const below = pad('below');
  const window = pad('window');
  const icon = quiet('icon', pad('button', window));
  expect(heardBy(() => tap(icon))).toBe('button start, window start, button end, window end');
  below.zIndex = 1;
  engine.step();
  expect(heardBy(() => tap(MIDDLE))).toBe('below start, below end');
});

// Each row names who should get the tap after a change. Being transparent or culled doesn't
// matter, while the claimTouch row declines because 360 is not below 300. With its anchor at 2,
// holder's rectangle and so its mask lie beside the finger, and top is not even asked. The last
// row changes nothing: it shows that the rows before it were undone.
test('who takes part', () => {
  const below = pad('below');
  const holder = quiet('holder');
  holder.addComponent(Mask);
  const top = pad('top', holder);
  const cases: [string, () => void, () => void][] = [
    ['top', () => (holder.opacity = 0), () => (holder.opacity = 255)],
    ['top', () => (holder.hiddenByView = holder.culled = true), () => (holder.hiddenByView = holder.culled = false)],
    ['below', () => (holder.active = false), () => (holder.active = true)],
    ['below', () => holder.setScale(0), () => holder.setScale(1)],
    ['below', () => (top.x = Number.MAX_VALUE), () => (top.x = 0)],
    ['below', () => (top.hitTest = () => false), () => (top.hitTest = undefined)],
    ['below', () => (top.claimTouch = event => event.location.x < 300), () => (top.claimTouch = undefined)],
    ['below', () => holder.setAnchor(2), () => holder.setAnchor(0.5)],
    ['top', () => {}, () => {}],
  ];
  for (const [who, change, undo] of cases) {
    change();
    // The source text of the change serves as the message, so a failure names its row.
    expect(
      heardBy(() => tap(below)),
      String(change),
    ).toBe(`${who} start, ${who} end`);
    undo();
  }
});

test('an input blocker keeps touches from what lies above and below it in the tree', () => {
  pad('below');
  const root = pad('window', pad('layer'));
  const button = pad('button', root);
  const blocker = root.addComponent(InputBlocker);
  expect(heardBy(() => tap(button))).toBe('button start, window start, button end, window end');
  button.active = false;
  // The pad's listeners were added without a target, so this removes them. The blocker alone still
  // makes window take the touch, and layer must not get it instead.
  root.offTarget(undefined);
  expect(heardBy(() => tap(MIDDLE))).toBe('');
  blocker.enabled = false;
  expect(heardBy(() => tap(MIDDLE))).toBe('layer start, layer end');
});

// Watcher hears without bubbling and the search goes on to button. So layer hears each event once,
// through button, and watchers come before the claimer.
test('a node that lets touches through hears them besides the one below, every finger', () => {
  const layer = pad('layer');
  pad('button', layer);
  const watcher = pad('watcher', layer);
  watcher.touchThrough = true;
  expect(heardBy(() => tap(MIDDLE))).toBe(
    'watcher start, button start, layer start, watcher end, button end, layer end',
  );
});

test('a touch ends where the claimer is or was, and is cancelled elsewhere', () => {
  const button = pad('button');
  const at = (x: number) => ({ x: MIDDLE.x + x, y: MIDDLE.y });
  const lift = (from: number, to: number, meanwhile: () => void) => {
    button.setScale(1);
    button.x = 0;
    touches.down(0, at(from).x, at(from).y);
    engine.step();
    meanwhile();
    touches.up(0, at(to).x, at(to).y);
    engine.step();
    // Lifting elsewhere first sends a touch-move, so only the last entry tells how the touch
    // ended.
    return log.pop();
  };
  // Scaled to 0.8 the button reaches only to 40, but at 45 the finger is still within the 50 that
  // it covered when it was pressed.
  expect(lift(45, 45, () => button.setScale(0.8))).toBe('button end');
  // Here the button's present place counts: moved to 290 it covers 240 to 340, and the finger
  // lifts at 300.
  expect(lift(0, 300, () => (button.x = 290))).toBe('button end');
  expect(lift(0, 60, () => {})).toBe('button cancel');
  // With a shape of its own, the old place is tested by carrying the point along. The button moves
  // by 50, so the finger at 5 is asked about as 55, which is again 5 in the button's space and
  // counts as covered.
  button.hitTest = ({ x }) => button.toLocal({ x, y: 0 }).x > 0;
  expect(lift(5, 5, () => (button.x = 50))).toBe('button end');
  expect(lift(5, -5, () => {})).toBe('button cancel');
});

// Both moves are delivered though they are routed in one frame. The second one's previous location
// is that of the first move, not the start, hence a delta of 4 upwards only.
test('events carry where the finger is, was and began', () => {
  const events: NodeTouchEvent[] = [];
  const node = quiet('node');
  node.on('touch-move', (event: NodeTouchEvent) => events.push(event));
  touches.down(3, 360, 640);
  touches.move(3, 363, 640);
  touches.move(3, 363, 644);
  engine.step();
  expect(events[1]).toMatchObject({
    touchId: 3,
    target: node,
    startLocation: { x: 360, y: 640 },
    previousLocation: { x: 363, y: 640 },
    location: { x: 363, y: 644 },
    delta: { x: 0, y: 4 },
  });
});

test('beyond 7 units a scroll view takes the touch; for the window around it that was no tap', () => {
  const window = pad('window');
  const list = pad('list', window);
  const button = pad('button', list);
  const view = list.addComponent(ScrollView);
  const swipe = (way: number) =>
    heardBy(() => {
      touches.down(0, 360, 640);
      touches.move(0, 360, 640 + way);
      touches.up(0, 360, 640 + way);
      engine.step();
    });
  const all = (type: string) => ['button', 'list', 'window'].map(name => `${name} ${type}`).join(', ');
  expect(swipe(7)).toBe(`${all('start')}, ${all('move')}, ${all('end')}`);
  // The simulated cancel still bubbles from button up to window. After that list is the claimer
  // without bubbling, so window hears neither the move nor the end.
  expect(swipe(8)).toBe(`${all('start')}, ${all('simulated cancel')}, list move, list end`);
  view.cancelInnerTouches = false;
  expect(swipe(8)).toBe(`${all('start')}, ${all('move')}, ${all('end')}`);
  view.enabled = false;
  button.active = false;
  expect(swipe(8)).toBe('list start, window start, list move, window move, list end, window end');
});

// A way of 30 by 10 counts as horizontal, so the nearer inner view is skipped for outer; 10 by 30
// goes to inner.
test('of nested scroll views the one that goes the finger’s way is dragged', () => {
  const outer = quiet('outer').addComponent(ScrollView);
  const inner = quiet('inner', outer.node).addComponent(ScrollView);
  outer.vertical = inner.horizontal = false;
  const dragged = (x: number, y: number) => {
    press(MIDDLE);
    drag({ x: MIDDLE.x + x, y: MIDDLE.y + y });
    const result = [outer.isScrolling, inner.isScrolling];
    release();
    return result;
  };
  expect(dragged(30, 10)).toEqual([true, false]);
  expect(dragged(10, 30)).toEqual([false, true]);
});

test('whatever is drawn, a finger has 40 pixels to hit; what it hits for certain comes first', () => {
  const window = quiet('window');
  window.setSize(600, 600);
  window.addComponent(InputBlocker);
  const plus = pad('plus', window, -100);
  plus.setSize(10, 30);
  const beside = pad('beside', window, -50);
  beside.setSize(50, 50);
  const other = pad('other', window, 50);
  other.setSize(10, 10);
  other.hitTest = () => false;
  const tapAt = (x: number, y = 0) => heardBy(() => tap({ x: MIDDLE.x + x, y: MIDDLE.y + y }));
  const taps = 'plus start, plus end';
  // Plus is 10 by 30 and gets 15 more on each side and 5 more above and below. It can be hit from
  // -120 to -80 and up to 20 from its middle, so 119 and 19 hit while 121 and 21 miss.
  expect([tapAt(-119), tapAt(-100, 19), tapAt(-121), tapAt(-100, 21)]).toEqual([taps, taps, '', '']);
  // Beside now covers -105 to -55 and is drawn later, so at -104 it accepts before plus is asked.
  // At -118 only the margin of plus is left.
  beside.x = -80;
  expect(tapAt(-104)).toBe('beside start, beside end');
  expect([tapAt(-118), tapAt(45)]).toEqual([taps, '']);
  // The margin is measured on the screen, not in the node's units: 40 there are 80 inside the
  // halved window. Plus stands at -50 now and can be hit from -70 to -30.
  window.setScale(0.5);
  expect([tapAt(-69), tapAt(-71)]).toEqual([taps, '']);

  const chip = pad('chip', engine.root, 200);
  chip.setSize(80, 20);
  pad('more', chip, 30).setSize(10, 10);
  // At 230 the finger is near both chip and more, and the inner one wins; chip hears it by
  // bubbling. The area of more begins at 210, so at 180 only chip is near.
  expect([tapAt(230, 15), tapAt(180, 15)]).toEqual([
    'more start, chip start, more end, chip end',
    'chip start, chip end',
  ]);
});

// The finger doesn't move here: the check after the update finds the inactive claimer and cancels.
// The later release then has no hearer left.
test('a claimer that leaves the scene loses the touch', () => {
  for (const leave of [(node: Node) => (node.parent!.active = false), (node: Node) => node.destroy()]) {
    const button = pad('button', quiet('window'));
    press(button);
    leave(button);
    expect(heardBy(() => engine.step())).toBe('button cancel');
    expect(heardBy(() => release())).toBe('');
  }
});

// Both ends are routed in one frame, and lifting at an unchanged point sends no move that would
// drop inactive nodes. Only the check during the lift notices that buy went with its window.
test('a window that closes in one touch is not tapped by another in the same frame', () => {
  const window = quiet('window');
  const close = pad('close', window, -100);
  pad('buy', window, 100);
  close.on('touch-end', () => window.destroy());
  for (const [finger, x] of [260, 460].entries()) touches.down(finger, x, 640);
  for (const [finger, x] of [260, 460].entries()) touches.up(finger, x, 640);
  expect(heardBy(() => engine.step())).toBe('close start, buy start, close end, buy cancel');
});

// The second finger on top must not fall through to backdrop either, and its tap leaves the first
// finger's hold intact until that one is interrupted.
test('each finger has its own node; a second one on the same node is lost', () => {
  pad('backdrop');
  const left = pad('left', engine.root, -100);
  const right = pad('right', engine.root, 100);
  const top = pad('top');
  expect(heardBy(() => [press(left, 0), press(right, 1), release(0), release(1)])).toBe(
    'left start, right start, left end, right end',
  );
  expect(heardBy(() => [press(top, 0), tap(top, 1), interrupt(0)])).toBe('top start, top cancel');
});

// The second touch down has the same finger id, so the old touch is cancelled before the new one
// searches for its claimer.
test('a finger whose end was never reported begins anew', () => {
  const button = pad('button');
  press(button);
  expect(heardBy(() => tap(button))).toBe('button cancel, button start, button end');
});

test('a listener that throws is reported, and the touch goes on', () => {
  const report = vi.fn();
  setErrorReporter(report);
  const button = pad('button');
  button.on('touch-start', () => {
    throw new Error('broken');
  });
  press(button);
  expect(report).toHaveBeenCalledWith(new Error('broken'), 'Canvas/button touch-start');
  clock.advance(0.1);
  expect(heardBy(() => release())).toBe('button end');
});
