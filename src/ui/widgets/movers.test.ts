import { expect, test } from 'vitest';
import { ProgressEvent } from '../../core/events/ProgressEvent';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import type { Vec2 } from '../../engine/math';
import { Node } from '../../engine/Node';
import { tween } from '../../engine/tween';
import { SpeedMover } from './SpeedMover';
import { TweenHolder } from './TweenHolder';

test('a mover goes straight on and tells of its arrival until nobody listens', () => {
  const mover = new SpeedMover();
  const log: unknown[] = [];
  const listen = (type: ProgressEvent) =>
    mover.on(
      type,
      (_, [id, { x, y }, direction]: [number, Vec2, Vec2]) => log.push([type, id, x, y, direction.y]),
      log,
    );
  listen(ProgressEvent.Update);
  listen(ProgressEvent.Done);
  mover.init(7, { x: 0, y: 10 }, { x: 0, y: -10 }, 10);
  for (let i = 0; i < 3; i++) mover.tick(1);
  expect([log, mover.isDone]).toEqual([
    [
      [ProgressEvent.Update, 7, 0, 0, -1],
      [ProgressEvent.Done, 7, 0, -10, -1],
      [ProgressEvent.Done, 7, 0, -10, -1],
    ],
    true,
  ]);
  mover.finish();
  mover.tick(1);
  expect(log).toHaveLength(3);
});

test('a held tween ends with the next one and when its node is put away', () => {
  const shell = new Node('shell');
  const holder = shell.addComponent(TweenHolder);
  engine.root.addChild(shell);
  holder.tween = tween(shell).to(1, { x: 100 }).start();
  holder.tween = tween(shell).to(1, { y: 100 }).start();
  clock.advance(0.5);
  shell.removeFromParent();
  engine.root.addChild(shell);
  clock.advance(1);
  expect([shell.x, shell.y]).toEqual([0, expect.closeTo(50)]);
});
