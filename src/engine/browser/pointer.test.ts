import { expect, test } from 'vitest';
import { engine } from '../Engine';
import type { NodeTouchEvent } from '../input/NodeTouchEvent';
import { Node } from '../Node';
import { listenToPointer } from './pointer';

/** A canvas as large as the design; each event comes in a frame of its own. */
function page() {
  const canvas = Object.assign(new EventTarget(), {
    style: {},
    setPointerCapture() {},
    getBoundingClientRect: () => ({ left: 0, bottom: 1280 }),
  });
  listenToPointer(canvas as unknown as HTMLCanvasElement);
  return (type: string, pointerId: number, clientX = 360) => {
    canvas.dispatchEvent(Object.assign(new Event(type), { pointerId, button: 0, clientX, clientY: 640 }));
    engine.step();
  };
}

test('every finger has a number; one whose end never came presses the same button again', () => {
  const send = page();
  const log: string[] = [];
  for (const [name, x] of [
    ['left', -100],
    ['right', 100],
  ] as const) {
    const button = new Node(name);
    button.setSize(100, 100);
    button.x = x;
    engine.root.addChild(button);
    for (const type of ['touch-start', 'touch-end', 'touch-cancel']) {
      button.on(type, (event: NodeTouchEvent) => log.push(`${name} ${event.touchId} ${type.slice(6)}`));
    }
  }
  send('pointerdown', 7, 260);
  send('pointerdown', 9, 460);
  send('pointerup', 9, 460);
  expect(log.splice(0)).toEqual(['left 0 start', 'right 1 start', 'right 1 end']);
  send('pointerdown', 7, 260);
  send('pointerup', 7, 260);
  expect(log).toEqual(['left 0 cancel', 'left 0 start', 'left 0 end']);
});
