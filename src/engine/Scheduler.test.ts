/*
 * Checks when scheduled calls run, by moving a test clock or stepping the engine and counting
 * calls. Each test gets a fresh live component under the engine's root, since jobs of a component
 * that is not live stand still.
 */
import { beforeEach, expect, test } from 'vitest';
import { Component } from './Component';
import { engine } from './Engine';
import { clock } from './headless/drivers';
import { Node } from './Node';
import { setErrorReporter } from './report';

let node: Node;
let owner: Component;
let calls: number;
const count = () => void calls++;
beforeEach(() => {
  calls = 0;
  node = new Node('owner');
  owner = node.addComponent(Component);
  engine.root.addChild(node);
});

test.each<[rule: string, schedule: () => void, afterSeconds: number[]]>([
  ['once, after a delay', () => owner.scheduleOnce(count, 1), [1, 1, 1]],
  ['every second', () => owner.schedule(count, 1), [1, 2, 3]],
  ['so many times', () => owner.schedule(count, 1, 2), [1, 2, 2]],
  ['with a delay of its own before the first', () => owner.schedule(count, 1, 9, 2), [0, 1, 2]],
  ['twice the same function runs once', () => [1, 2].map(() => owner.schedule(count, 1)), [1, 2, 3]],
])('%s', (_, schedule, expected) => {
  schedule();
  const seen = expected.map(() => {
    clock.advance(1);
    return calls;
  });
  expect(seen).toEqual(expected);
});

test('a call that schedules itself again has its next turn in the next frame', () => {
  const again = () => {
    calls++;
    // The job is taken off the list before its function runs, so this new one is not removed with
    // it.
    owner.scheduleOnce(again);
  };
  owner.scheduleOnce(again);
  engine.step();
  engine.step();
  expect(calls).toBe(2);
});

test('calls wait while the component is not active, follow the time scale and end with it', () => {
  owner.schedule(count, 1);
  clock.advance(0.5);
  // Half a second is left and stays so for the 5 s pause; 0.25 s at double speed then uses it up.
  node.active = false;
  clock.advance(5);
  node.active = true;
  engine.timeScale = 2;
  clock.advance(0.25);
  engine.timeScale = 1;
  expect(calls).toBe(1);
  node.destroy();
  owner.schedule(count, 0);
  clock.advance(2);
  expect(calls).toBe(1);
});

test('calls that slow frames have cost do not follow later', () => {
  owner.schedule(count, 0.05);
  // Each frame spans two intervals but makes one call, and the missed turn is dropped. Kept as a
  // debt, it would cause a call in each of the fast frames that follow.
  for (let frame = 0; frame < 100; frame++) engine.step(0.1);
  calls = 0;
  clock.advance(1);
  expect(calls).toBe(21); // the last frame's second one is still due
});

test('a call that fails is reported, and the others go on', () => {
  const errors: string[] = [];
  setErrorReporter((_, where) => errors.push(where));
  // Stands before the counting job in the same list, so the count of 1 shows that the loop
  // survived the error.
  owner.schedule(() => {
    throw new Error();
  }, 0);
  owner.schedule(count, 0);
  engine.step();
  expect([errors, calls]).toEqual([['Canvas/owner scheduled call'], 1]);
});
