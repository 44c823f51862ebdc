import { beforeEach, expect, test } from 'vitest';
import { TouchEventType } from '../../core/events/TouchEventType';
import { TickMgr } from '../../core/time/TickMgr';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { drag, press, release, tap } from '../../engine/headless/touch';
import { Node } from '../../engine/Node';
import { LongPressButton, LongPressEventType } from './LongPressButton';
import { ScaleButton } from './ScaleButton';

let log: string[];
let node: Node;
beforeEach(() => {
  log = [];
  node = new Node('plus');
  node.setSize(100, 100);
  const held = node.addComponent(LongPressButton);
  held.update = dt => TickMgr.Ins.tick(dt);
  held.on(LongPressEventType.LongPress, () => log.push('long'), log);
  held.on(LongPressEventType.LongPressRepeat, () => log.push('again'), log);
  node.getComponent(ScaleButton)!.on(TouchEventType.Click, () => log.push('click'), log);
  engine.root.addChild(node);
});

test('a held button repeats until it is let go, and a short tap is only a click', () => {
  tap(node);
  clock.advance(1);
  expect(log).toEqual(['click']);
  press(node);
  clock.advance(0.55);
  release();
  clock.advance(1);
  expect(log).toEqual(['click', 'long', 'again', 'again', 'click']);
});

test.each([
  ['the finger moves away', () => drag({ x: node.toWorld().x + 15, y: node.toWorld().y })],
  ['the button is hidden', () => void (node.active = false)],
])('it stops when %s, for good', (_, interfere) => {
  press(node);
  clock.advance(0.35);
  interfere();
  node.active = true;
  clock.advance(1);
  expect(log.filter(entry => entry !== 'click')).toEqual(['long']);
  release();
});
