import { expect, test } from 'vitest';
import { engine } from '../../engine/Engine';
import { Node } from '../../engine/Node';
import { Backdrop } from './Backdrop';

test.each([
  ['the usual one', 1280, 0, 1],
  ['a long one', 1600, 0, 1.25],
  ['one with a notch, below which the window begins', 1440, 80, 1.25],
])('a landscape covers the whole screen of a phone: %s', (_phone, height, notch, scale) => {
  const window = new Node('window');
  const picture = new Node('background');
  for (const node of [window, picture]) node.setSize(720, 1280);
  window.addChild(picture);
  engine.root.addChild(window);
  picture.addComponent(Backdrop);
  engine.screen.insets.top = notch;
  window.height = height;
  engine.step(0.1);
  expect(picture.scaleY).toBe(scale);
});
