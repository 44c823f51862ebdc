import { beforeEach, expect, test } from 'vitest';
import { EaseType } from '../../../core/enums/EaseType';
import { engine } from '../../../engine/Engine';
import { clock } from '../../../engine/headless/drivers';
import { Vec2 } from '../../../engine/math';
import { Node } from '../../../engine/Node';
import type { Class } from '../../../engine/registry';
import { FadeTransition } from './FadeTransition';
import { MoveTransition } from './MoveTransition';
import { playTogether } from './playTogether';
import { ScaleTransition } from './ScaleTransition';
import type { ViewTransition } from './ViewTransition';

let calls: string[] = [];
const call = (name: string) => () => void calls.push(name);

beforeEach(() => {
  calls = [];
});

function add<T extends ViewTransition>(type: Class<T>, fields: object = {}): T {
  const node = new Node('window');
  node.setPosition(10, 20);
  const transition = node.addComponent(type);
  Object.assign(transition, { openEase: EaseType.Linear, closeEase: EaseType.Linear }, fields);
  transition.stop();
  engine.root.addChild(node);
  return transition;
}

test.each([
  [FadeTransition, { toAlpha: 0.8 }, ({ opacity }: Node) => [opacity], [[102], [204], [102], [0]]],
  [
    ScaleTransition,
    {},
    ({ scaleX, scaleY }: Node) => [scaleX, scaleY],
    [
      [0.75, 0.75],
      [1, 1],
      [0.75, 0.75],
      [0.5, 0.5],
    ],
  ],
  [
    MoveTransition,
    { fromOffset: new Vec2(0, -100) },
    ({ x, y }: Node) => [x, y],
    [
      [10, -30],
      [10, 20],
      [10, -30],
      [10, -80],
    ],
  ],
])('%s goes from one look to the other and back', (type, fields, look, expected) => {
  const transition = add<ViewTransition>(type, fields);
  const seen: number[][] = [];
  const watch = (seconds: number) => {
    clock.advance(seconds);
    seen.push(look(transition.node).map(value => Math.round(value * 100) / 100));
  };
  transition.doOpen(call('open'));
  engine.step();
  watch(0.15);
  watch(0.15);
  transition.doClose(call('closed'));
  watch(0.1);
  watch(0.1);
  expect(seen).toEqual(expected);
  expect(calls).toEqual(['open', 'closed']);
});

test('it begins with its delay', () => {
  const fade = add(FadeTransition, { openDelay: 0.2 });
  fade.doOpen();
  engine.step();
  clock.advance(0.2);
  expect(fade.node.opacity).toBe(0);
  clock.advance(0.3);
  expect(fade.node.opacity).toBe(255);
});

test('stopped, it calls nobody; out of sight, it is over', () => {
  const fade = add(FadeTransition);
  fade.doOpen(call('stopped'));
  clock.advance(0.1);
  fade.stop();
  clock.advance(1);
  fade.doClose(call('hidden'));
  clock.advance(0.1);
  fade.node.active = false;
  expect([calls, fade.node.opacity]).toEqual([['hidden'], 0]);
});

test('a window that closes is not told of its opening any more', () => {
  const { node } = add(FadeTransition, { playClose: false });
  Object.assign(node.addComponent(ScaleTransition), { playOpen: false, closeDuration: 1 });
  playTogether(node, 'open', call('open'));
  clock.advance(0.1);
  playTogether(node, 'close', call('closed'));
  clock.advance(1.1);
  expect(calls).toEqual(['closed']);
});

test('a way that is switched off is over at once', () => {
  const fade = add(FadeTransition, { playOpen: false, playClose: false });
  fade.doOpen(call('open'));
  fade.doClose(call('closed'));
  expect([calls, fade.node.opacity]).toEqual([['open', 'closed'], 255]);
});

test('without a view it opens by itself, once', () => {
  const node = new Node('sign');
  node.addComponent(FadeTransition);
  engine.root.addChild(node);
  clock.advance(0.1);
  expect(node.opacity).toBeLessThan(255);
  clock.advance(0.5);
  expect(node.opacity).toBe(255);
});
