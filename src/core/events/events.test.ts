import { describe, expect, test } from 'vitest';
import { engine } from '../../engine/Engine';
import { Node } from '../../engine/Node';
import { ObjectPool } from '../pool/ObjectPool';
import { EventComponent } from './EventComponent';
import { EventDispatcher } from './EventDispatcher';

function componentOnStage(): EventComponent {
  const node = new Node('button');
  engine.root.addChild(node);
  return node.addComponent(EventComponent);
}

describe.each<[string, () => EventDispatcher | EventComponent]>([
  ['dispatcher', () => new EventDispatcher()],
  ['component', componentOnStage],
])('%s', (_, create) => {
  const ann = { name: 'ann' };
  const bob = { name: 'bob' };

  /** Subscribes, and notes who was called with what. */
  function listen() {
    const sender = create();
    const calls: unknown[][] = [];
    function note(this: { name: string }, from: object, args: unknown[]) {
      calls.push([this.name, from === sender, ...args]);
    }
    return { sender, calls, note };
  }

  test('each pair of handler and target is called once, in order, with the sender and one array', () => {
    const { sender, calls, note } = listen();
    sender.on(3, note, ann);
    sender.on(3, note, bob);
    sender.on(3, note, ann);
    sender.on(3, note, undefined as never);
    sender.emit('3', 5, 'a');
    sender.off(3, note, ann);
    sender.emit(3);
    expect(calls).toEqual([
      ['ann', true, 5, 'a'],
      ['bob', true, 5, 'a'],
      ['bob', true],
    ]);
  });

  test('changes made by a handler hold from the next emission on', () => {
    const { sender, calls, note } = listen();
    const swap = () => {
      sender.off(1, note, ann);
      sender.on(1, note, bob);
    };
    sender.on(1, swap, sender);
    sender.on(1, note, ann);
    sender.emit(1);
    expect(calls).toEqual([['ann', true]]);
    sender.emit(1);
    expect(calls).toEqual([
      ['ann', true],
      ['bob', true],
    ]);
  });
});

test('a dispatcher knows who listens, and gives its records back', () => {
  const sender = new EventDispatcher();
  const handler = () => {};
  const other = () => {};
  expect(sender.hasListener(1)).toBe(false);
  sender.on(1, handler, sender);
  sender.on(2, other, sender);
  expect([sender.hasListener(1), sender.hasListener(1, handler, sender), sender.hasListener(1, other, sender)]).toEqual(
    [true, true, false],
  );
  const idle = ObjectPool.Ins.counts.objects;
  sender.offAll();
  expect(sender.hasListener(1)).toBe(false);
  expect(ObjectPool.Ins.counts.objects).toBe(idle + 2);
});

test('a destroyed component drops its listeners and stays quiet', () => {
  const button = componentOnStage();
  let calls = 0;
  const count = () => calls++;
  button.on(0, count, button);
  button.node.destroy();
  engine.step();
  button.emit(0);
  button.off(0, count, button);
  button.on(0, count, button);
  button.offAll();
  button.emit(0);
  expect(calls).toBe(0);
});
