import { expect, test } from 'vitest';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { Node } from '../../engine/Node';
import { GameSprite } from './GameSprite';
import { HoldProgressFill } from './HoldProgressFill';

test('it fills while it is held, begins anew with each press, and is empty in the end', () => {
  const node = new Node('hold');
  const tipsImg = node.addComponent(GameSprite);
  const fill = Object.assign(node.addComponent(HoldProgressFill), { tipsImg });
  engine.root.addChild(node);
  const after = (seconds: number) => {
    clock.advance(seconds);
    return Math.round(tipsImg.fillRange * 10) / 10;
  };
  const seen = [after(0.1)];
  fill.play();
  seen.push(after(0.4));
  fill.play();
  seen.push(after(0.25), after(0.3));
  fill.play();
  after(0.25);
  fill.stop();
  seen.push(after(0.1));
  fill.duration = 0;
  fill.play();
  seen.push(after(0.1));
  expect(seen).toEqual([0, 0.8, 0.5, 0, 0, 0]);
});
