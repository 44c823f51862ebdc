/*
 * Pins how a scene node delivers events, orders its children, converts points and finds
 * components. Most listeners append to one log array that is replaced before each test, so an
 * assertion compares a whole sequence of calls, order included. Tests of drawing order hang their
 * nodes under the engine's root and step the engine, because a changed zIndex takes effect only
 * when the frame settles. Tests of events and points get by with loose nodes, which need no more
 * than their parent links.
 */
import { beforeEach, expect, test } from 'vitest';
import { Component } from './Component';
import { engine } from './Engine';
import { Vec2 } from './math';
import { Node } from './Node';
import { NodeEvent } from './NodeEvent';
import { registerClass } from './registry';

let log: string[];
beforeEach(() => {
  log = [];
});
const say = (what: string) => () => void log.push(what);

/** A node with children of these names and places in the drawing order. */
function parentOf(children: Record<string, number>): Node {
  const parent = new Node('parent');
  for (const [name, zIndex] of Object.entries(children)) {
    const child = new Node(name);
    // Set before the child joins, so that `insertChild` sees a nonzero zIndex and asks for the
    // sort.
    child.zIndex = zIndex;
    parent.addChild(child);
  }
  engine.root.addChild(parent);
  engine.step();
  return parent;
}

const names = (node: Node) => node.children.map(child => child.name).join(' ');

// ------------------------------------------------------------------ events

test('a listener is kept once, and only itself and its own target are taken away', () => {
  const node = new Node();
  const hear = function (this: { name: string }) {
    log.push(this.name);
  };
  const [a, b] = [{ name: 'a' }, { name: 'b' }];
  // The second `a` adds nothing, so the first emission logs "a b" and not "a a b". Function and
  // target together identify a listener, which is why `b` survives the removal of `a`.
  for (const target of [a, a, b]) node.on('x', hear, target);
  node.on('y', hear, a);
  node.emit('x');
  node.off('x', hear, a);
  node.emit('x');
  node.offTarget(a);
  node.emit('y');
  expect(log).toEqual(['a', 'b', 'b']);
  // Without a function every listener of the type goes, here the one left for `b`.
  node.off('x');
  expect(node.listenerCount).toBe(0);
});

test('an emission reaches those that were there when it began and are still there', () => {
  const node = new Node();
  const late = say('late');
  const gone = say('gone');
  node.once('x', () => {
    log.push('once');
    node.on('x', late);
    node.off('x', gone);
    // The inner emission starts after the changes, so it reaches "last" and "late". The outer one
    // then resumes with its own older list: it skips "gone", calls "last" again and never reaches
    // "late". The once listener must be gone before it is called, or the inner emission would log
    // "once" a second time.
    if (log.length === 1) node.emit('x');
  });
  node.on('x', gone);
  node.on('x', say('last'));
  node.emit('x');
  expect(log).toEqual(['once', 'last', 'late', 'last']);
});

test('a listener that is added for good stays, though it was there for one time', () => {
  const node = new Node();
  const hear = say('heard');
  node.once('x', hear);
  // Turns the existing entry into a lasting one instead of adding another: two entries would log
  // "heard" three times.
  node.on('x', hear);
  node.emit('x');
  node.emit('x');
  expect(log).toEqual(['heard', 'heard']);
});

test.each([
  ['', ['top capture', 'middle capture', 'low capture', 'low', 'middle', 'top']],
  ['middle capture', ['top capture', 'middle capture']],
  ['low capture', ['top capture', 'middle capture', 'low capture', 'low']],
  ['middle', ['top capture', 'middle capture', 'low capture', 'low', 'middle']],
])('an event travels down and up again until someone stops it: %s', (stopper, heard) => {
  const nodes = ['top', 'middle', 'low'].map(name => new Node(name));
  nodes.forEach((node, i) => {
    nodes[i - 1]?.addChild(node);
    // The bubbling listener is registered first, so the expected order can only come from the walk
    // in `dispatch`, not from the order of registration.
    for (const capture of [false, true]) {
      node.on(
        'hit',
        (event: NodeEvent<number>) => {
          const name = `${event.currentTarget!.name}${capture ? ' capture' : ''}`;
          log.push(name);
          // `dispatch` looks at the stop flag once per visit to a node. The target hears both
          // phases in one visit, so a stop in "low capture" still lets "low" through, while
          // "middle capture" ends the journey before the target.
          if (name === stopper) event.stop();
          expect([event.target, event.detail]).toEqual([nodes[2], 7]);
        },
        undefined,
        capture,
      );
    }
  });
  nodes[2]!.dispatch(new NodeEvent('hit', 7));
  expect(log).toEqual(heard);
});

test('changes are told at once, and only real ones', () => {
  const node = new Node('node');
  const child = new Node('child');
  for (const type of ['size-changed', 'position-changed', 'scale-changed', 'active-changed']) node.on(type, say(type));
  node.on('child-added', (added: Node) => log.push(`+${added.name} ${added.parent?.name}`));
  node.on('child-removed', (removed: Node) => log.push(`-${removed.name} ${removed.parent?.name}`));
  // The second round assigns the same values and the same parent, and must log nothing.
  for (let twice = 0; twice < 2; twice++) {
    node.setSize(10, 20);
    node.position = { x: 1, y: 2 };
    node.scale = -1;
    node.active = false;
    child.parent = node;
  }
  // The parent link is cleared before "child-removed" is sent, hence "undefined" in the log.
  child.parent = null;
  expect(log.join(', ')).toBe(
    'size-changed, position-changed, scale-changed, active-changed, +child node, -child undefined',
  );
});

// ------------------------------------------------------------------ order

test('children are drawn by zIndex, then in the order in which they came', () => {
  const parent = parentOf({ text: 999_999, a: 0, floor: -1_000_000, b: 0, unit: 70_000 });
  expect(names(parent)).toBe('floor a b unit text');
  parent.getChild('b')!.zIndex = 70_000;
  // `text` came first of all, so at zIndex 0 it goes before `a`; `b` came before `unit` and stays
  // ahead of it at 70000.
  parent.getChild('text')!.zIndex = 0;
  engine.step();
  expect(names(parent)).toBe('floor text a b unit');
  // A move by index renumbers the arrivals, so `unit` stays before `b` when the next sort finds
  // their zIndex equal. Without that the sort would undo the move.
  parent.getChild('unit')!.siblingIndex = 3;
  parent.insertChild(new Node('c'), 1);
  engine.step();
  expect(names(parent)).toBe('floor c text a unit b');
});

test('a node that is given its own parent again keeps its place', () => {
  const parent = parentOf({ a: 0, b: 0 });
  const a = parent.getChild('a')!;
  a.parent = parent;
  expect(names(parent)).toBe('a b');
  // Adding to the same parent becomes a move to the last index, done at once without a frame.
  parent.addChild(a);
  expect(names(parent)).toBe('b a');
});

test('a node can neither be its own ancestor nor come back from destruction', () => {
  const parent = parentOf({ child: 0 });
  const child = parent.getChild('child')!;
  expect(() => child.addChild(parent)).toThrow('own ancestor');
  child.destroy();
  // The node is invalid at once but leaves its parent only at the end of the frame, so the message
  // still shows the full path.
  expect(() => engine.root.addChild(child)).toThrow('Canvas/parent/child was destroyed');
});

// ------------------------------------------------------------------ spaces

test('points go through every parent, turned, mirrored and scaled', () => {
  const parent = new Node();
  const child = new Node();
  parent.addChild(child);
  Object.assign(parent, { x: 100, y: 50, angle: 90, scaleX: -2 });
  Object.assign(child, { x: 10, width: 40, height: 20, anchorX: 0, anchorY: 1 });
  // The child's offset makes (5, 3) into (15, 3), the parent's scale (-30, 3), its quarter turn
  // (-3, -30) and its position (97, 20).
  const world = child.toWorld(new Vec2(5, 3));
  expect(world).toEqual({ x: expect.closeTo(97), y: expect.closeTo(20) });
  expect(child.toLocal(world)).toEqual({ x: expect.closeTo(5), y: expect.closeTo(3) });
  expect(child.toLocalCorner(world)).toEqual({ x: expect.closeTo(5), y: expect.closeTo(23) });
  expect(child.rect()).toEqual({ x: 10, y: -20, width: 40, height: 20 });
  expect(child.worldRect()).toMatchObject({
    x: expect.closeTo(100),
    y: expect.closeTo(-50),
    width: expect.closeTo(20),
    height: expect.closeTo(80),
  });
});

test('a node parked at the largest number still has a place that can be reckoned with', () => {
  const parent = new Node();
  const cell = new Node();
  parent.addChild(cell);
  Object.assign(parent, { scale: 3, angle: 30 });
  // Three times this value would overflow to Infinity, and the matrix of the scaled parent must
  // stay finite all the same.
  cell.x = Number.MAX_VALUE;
  expect(cell.x).toBe(Number.MAX_VALUE);
  expect(Object.values(cell.worldMatrix()).every(Number.isFinite)).toBe(true);
  cell.x = 7;
  expect(cell.toLocal(cell.toWorld()).x).toBeCloseTo(0);
});

// ------------------------------------------------------------------ components

test('components are found by class or name, as a subclass, on the node before its children', () => {
  class Picture extends Component {}
  class Photo extends Picture {}
  class Frame extends Component {
    override get requires() {
      return [Picture];
    }
  }
  registerClass('test.Picture', Picture);
  const parent = new Node();
  const child = new Node();
  parent.addChild(child);
  const inner = child.addComponent('test.Picture');
  // Brings a `Picture` with it. That one is made after `inner` yet is found first, because the
  // search follows the tree and not the time of creation.
  parent.addComponent(Frame);
  const photo = child.addComponent(Photo);
  // `inner` already meets the requirement, so no further `Picture` appears in the lists below.
  child.addComponent(Frame);
  const own = parent.getComponent('test.Picture');
  expect(own).toBeInstanceOf(Picture);
  expect(parent.getComponentsInChildren(Picture)).toEqual([own, inner, photo]);
  expect(parent.getComponentsInChildren('test.Picture')).toEqual([own, inner, photo]);
  expect(child.getComponents(Photo)).toEqual([photo]);
  expect(() => parent.addComponent('test.Pictrue')).toThrow('test.Pictrue');
});
