/*
 * Checks tweens from the outside: a test builds a chain on a plain object, a node or a component,
 * starts it, moves time on and reads the values or the log of callbacks. Time moves by seconds
 * through the headless clock, or by single frames through the engine where the frame itself
 * matters. The box, the node and the log are made anew before each test, while the engine is
 * shared. The last test covers the easing functions directly.
 */
import { beforeEach, expect, test } from 'vitest';
import { Color } from './Color';
import { Component } from './Component';
import { engine } from './Engine';
import { easings } from './easing';
import { clock } from './headless/drivers';
import { Vec2 } from './math';
import { Node } from './Node';
import { setErrorReporter } from './report';
import { stopTweens, type Tween, tween } from './tween';

let log: unknown[];
let box: { n: number; at: Vec2 };
let node: Node;
// A tween that an earlier test left running, such as the endless one in the table, would write to
// that test's box and not to this one.
beforeEach(() => {
  log = [];
  box = { n: 0, at: new Vec2(1, 2) };
  node = new Node('box');
  engine.root.addChild(node);
});

/**
 * The log is looked up when the callback runs, not when the chain is built, so entries land in the
 * array that is current then.
 */
const say = (what: unknown) => () => void log.push(what);

/** What `box.n` is after each tenth of a second. */
function watch(run: Tween<typeof box>, tenths: number): number[] {
  run.start();
  return Array.from({ length: tenths }, () => {
    clock.advance(0.1);
    // Rounding to hundredths removes the small errors that adding up tenths of a second brings.
    return Math.round(box.n * 100) / 100;
  });
}

test.each<[rule: string, build: (run: Tween<typeof box>) => Tween<typeof box>, values: number[]]>([
  ['a step begins from what it finds', t => t.to(0.2, { n: 4 }).to(0.2, { n: 0 }), [2, 4, 2, 0]],
  ['the time that one step leaves over goes to the next', t => t.delay(0.15).to(0.1, { n: 10 }), [0, 5, 10]],
  ['steps without a duration cost no time', t => t.to(0, { n: 5 }).delay(-1).by(0.2, { n: 2 }), [6, 7]],
  ['a distance adds up when repeated, a target does not', t => t.by(0.1, { n: 1 }).repeat(3), [1, 2, 3, 3]],
  ['a repetition starts from new values', t => t.to(0.2, { n: 2 }).repeat(2), [1, 2, 2, 2]],
  [
    'repetitions nest',
    t =>
      t
        .sequence(tween<typeof box>().by(0.1, { n: 1 }).repeat(2))
        .by(0.1, { n: -1 })
        .repeatForever(),
    [1, 2, 1, 2, 3, 2, 3],
  ],
  [
    'branches run together, and the longest one decides when it goes on',
    t => t.parallel(tween<typeof box>().delay(0.2), tween<typeof box>().by(0.1, { n: 1 })).by(0.1, { n: 10 }),
    [1, 1, 11],
  ],
  ['easing by name', t => t.to(0.4, { n: 16 }, { easing: 'quadIn' }), [1, 4, 9, 16]],
  ['a way of its own', t => t.to(0.2, { n: 8 }, { progress: (a, b, _, ratio) => a + b + ratio }), [8.5, 9]],
])('%s', (_, build, values) => {
  expect(watch(build(tween(box)), values.length)).toEqual(values);
});

// The first expectation is taken halfway: x is half of 0.1, and blue has gone from 255 half the
// way to 30, which is 142.5.
test('accessors, vectors and colours end exactly, and keep what was not named', () => {
  const place = box.at;
  tween(box)
    .to(0.3, { at: { y: 0.7 } })
    .start();
  tween(node)
    .to(0.3, { position: new Vec2(0.1, 0.2), color: new Color(10, 20, 30), opacity: 7, scale: 1.1 })
    .start();
  node.z = 3;
  clock.advance(0.15);
  expect([node.x, node.color.b]).toEqual([expect.closeTo(0.05), expect.closeTo(142.5)]);
  clock.advance(0.15);
  expect(node).toMatchObject({ position: { x: 0.1, y: 0.2, z: 3 }, opacity: 7, scaleX: 1.1, scaleY: 1.1 });
  expect(node.color).toEqual(new Color(10, 20, 30));
  // The tween gives the box another vector and leaves the one it found untouched, so whoever kept
  // the old one still reads (1, 2).
  expect([box.at, place]).toEqual([new Vec2(1, 0.7), new Vec2(1, 2)]);
});

test('a value that is set may name a part of a vector or colour', () => {
  const data = { old: 1 };
  const holder = Object.assign(node, { data });
  node.setPosition(3, 4);
  tween(holder)
    .set({ position: { x: 9 }, color: { g: 0 }, active: true, data: { old: 2 } })
    .start();
  engine.step();
  expect(holder).toMatchObject({ x: 9, y: 4, color: new Color(255, 0, 255), data: { old: 2 } });
  // A nested object is replaced by a merged one too; the original keeps its value.
  expect(data).toEqual({ old: 1 });
});

test('a curve passes between its control points', () => {
  tween(node).bezier(1, new Vec2(0, 100), new Vec2(100, 100), new Vec2(100, 0)).start();
  clock.advance(0.5);
  // Halfway the weights are 1, 3, 3 and 1 eighths: x is (300 + 100) / 8 = 50 and y is (300 + 300)
  // / 8 = 75.
  expect([node.x, node.y]).toEqual([expect.closeTo(50), expect.closeTo(75)]);
  clock.advance(0.5);
  expect([node.x, node.y]).toEqual([100, 0]);
});

test('callbacks may stop their own tween, start others and destroy the target', () => {
  const first = tween(box)
    .call(() => {
      // The variable is already set here, because start merely schedules the chain and the
      // callback runs in a later step.
      first.stop();
      tween(box).call(say('next frame')).start();
    })
    .call(say('never'))
    .start();
  tween(node)
    .call(() => node.destroy())
    .call(say('never'))
    .start();
  engine.step();
  // The tween started inside the callback waits for the following frame, so the log is still
  // empty.
  expect(log).toEqual([]);
  engine.step();
  expect(log).toEqual(['next frame']);
});

// Without a limit of one round a frame, a round that uses up no time would never let the frame
// end.
test('an endless round without a duration turns once a frame', () => {
  const run = tween(box).by(0, { n: 1 }).repeatForever().start();
  engine.step();
  engine.step();
  run.stop();
  engine.step();
  expect(box.n).toBe(2);
});

test('nothing moves before the start, and stopping an object stops its part in other tweens too', () => {
  const run = tween(box).to(0.1, { n: 1 }).call(say('ended'));
  clock.advance(0.2);
  expect(box.n).toBe(0);
  run.start();
  stopTweens(box);
  tween(node)
    .parallel(tween(box).delay(0.1).call(say('branch')), tween<Node>().to(0.2, { x: 5 }))
    .call(say('rest'))
    .start();
  // The branch gets a life of its own when its plan runs, so one step has to pass before stopping
  // the box can reach it. The parent then goes on to "rest" without the branch's callback.
  engine.step();
  stopTweens(box);
  clock.advance(0.3);
  expect([box.n, node.x, log]).toEqual([0, 5, ['rest']]);
  // A stopped tween can be started again, and it plays from its first step.
  run.start();
  clock.advance(0.2);
  expect([box.n, log]).toEqual([1, ['rest', 'ended']]);
});

test('a tween waits while its node is inactive and ends silently with its node or component', () => {
  class Gauge extends Component {
    value = 0;
  }
  const gauge = node.addComponent(Gauge);
  tween(node).to(0.2, { x: 10 }).call(say('node')).start();
  tween(gauge).to(0.2, { value: 10 }).call(say('gauge')).start();
  clock.advance(0.1);
  node.active = false;
  clock.advance(1);
  // The second spent inactive adds nothing: both values stay at the half reached before, the
  // component's as well as the node's.
  expect([node.x, gauge.value]).toEqual([expect.closeTo(5), expect.closeTo(5)]);
  node.active = true;
  node.removeComponent(gauge);
  clock.advance(0.05);
  expect([node.x, gauge.value]).toEqual([expect.closeTo(7.5), expect.closeTo(5)]);
  node.destroy();
  clock.advance(1);
  expect(log).toEqual([]);
});

test('of two tweens on one property the later one writes last', () => {
  tween(box).to(0.2, { n: 100 }).start();
  tween(box).to(0.1, { n: 1 }).start();
  clock.advance(0.1);
  // At this moment the longer tween has written 50 and the later one 1 on top of it. Once the
  // later one is over, the longer one reaches its own end at 100.
  expect(box.n).toBe(1);
  clock.advance(0.1);
  expect(box.n).toBe(100);
});

test('a step that fails is reported, and the chain and the others go on', () => {
  const errors: string[] = [];
  setErrorReporter(error => errors.push((error as Error).message));
  // The cast adds a property that the box lacks, so that a step without a number to begin from
  // compiles and fails while running.
  tween(box as { n: number; gone?: number })
    .call(() => {
      throw new Error('callback');
    })
    .to(1, { gone: 3 })
    .call(say('on'))
    .start();
  tween(box).call(say('other')).start();
  engine.step();
  // One frame is enough for "on": the failed step is skipped together with its whole second.
  expect([errors, log]).toEqual([
    ['callback', "gone can't go from undefined to 3"],
    ['on', 'other'],
  ]);
  // An unknown easing throws while the chain is built, at the caller, and is not left to the
  // reporter.
  expect(() => tween(box).to(1, {}, { easing: 'wobble' as 'linear' })).toThrow('wobble');
});

test('time scale 0 stops tweens', () => {
  tween(box).to(0.2, { n: 2 }).start();
  clock.advance(0.1);
  engine.timeScale = 0;
  clock.advance(1);
  // Put back before the expectation, so that a failed check does not leave the shared engine
  // standing still.
  engine.timeScale = 1;
  expect(box.n).toBeCloseTo(1);
});

test('every easing goes from 0 to 1, and its three forms belong together', () => {
  const names = Object.keys(easings) as (keyof typeof easings)[];
  // Ten families with three forms each, and linear.
  expect(names).toHaveLength(31);
  // The name is part of the compared array, so a failure tells which easing is wrong.
  for (const name of names) expect([name, easings[name](0), easings[name](1)]).toEqual([name, 0, 1]);
  const quarter = (name: keyof typeof easings) => Math.round(easings[name](0.25) * 1e4) / 1e4;
  // For quad the values are 0.25² = 0.0625, 1 − 0.75² = 0.4375 and 2 × 0.25² = 0.125. The negative
  // ones of elastic and back are intended: these curves swing below their start.
  expect(Object.fromEntries(names.map(name => [name, quarter(name)]))).toEqual({
    linear: 0.25,
    ...{ sineIn: 0.0761, sineOut: 0.3827, sineInOut: 0.1464 },
    ...{ quadIn: 0.0625, quadOut: 0.4375, quadInOut: 0.125 },
    ...{ cubicIn: 0.0156, cubicOut: 0.5781, cubicInOut: 0.0625 },
    ...{ quartIn: 0.0039, quartOut: 0.6836, quartInOut: 0.0313 },
    ...{ quintIn: 0.001, quintOut: 0.7627, quintInOut: 0.0156 },
    ...{ expoIn: 0.0055, expoOut: 0.8232, expoInOut: 0.0156 },
    ...{ circIn: 0.0318, circOut: 0.6614, circInOut: 0.067 },
    ...{ elasticIn: -0.0055, elasticOut: 0.9116, elasticInOut: 0.012 },
    ...{ backIn: -0.0641, backOut: 0.8174, backInOut: -0.0997 },
    ...{ bounceIn: 0.0273, bounceOut: 0.4727, bounceInOut: 0.1172 },
  });
});
