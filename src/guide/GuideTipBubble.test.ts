/*
 * Enables a bubble in a running engine and checks the size that `draw` gives the box and where the
 * text lands in it.
 */
import { expect, test } from 'vitest';
import { Label } from '../engine/components/Label';
import { engine } from '../engine/Engine';
import { Node } from '../engine/Node';
import { BubbleDir, GuideTipBubble } from './GuideTipBubble';

// Three characters of 20 make 60, with the margin 80. Sixteen would make 320, so they wrap at 270
// and the box is 290 wide.
test.each([
  ['is as wide as a short text', '点这里', BubbleDir.Middle, [80, 60], [0, 2]],
  ['wraps a long one', '点这里就能打开宝箱领取挂机收益啦', BubbleDir.Above, [290, 60], [10, -25]],
])('a bubble %s', (_, tip_str, dir, size, place) => {
  const node = new Node('bubble');
  const text = new Node('text');
  node.addChild(text);
  const label = text.addComponent(Label);
  Object.assign(label, { fontSize: 20, lineHeight: 20 });
  Object.assign(node.addComponent(GuideTipBubble), { label, dir, tip_str });
  engine.root.addChild(node);
  engine.step();
  expect([node.width, node.height]).toEqual(size);
  expect([text.x, text.y]).toEqual(place);
});
