/*
 * Checks how markup becomes child nodes: where they stand, how large the text's node gets, and
 * what taps and colours do. A changed text is only marked for measuring, so each test runs
 * `engine.step()` or `measureNow()` before it looks at the pieces. The expected numbers rest on a
 * Chinese character being as wide as its font size and a Latin letter half that.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { SpriteAtlas } from '../assets/SpriteAtlas';
import { SpriteFrame } from '../assets/SpriteFrame';
import { Texture } from '../assets/Texture';
import { Color } from '../Color';
import { Component } from '../Component';
import { engine } from '../Engine';
import { instantiate } from '../instantiate';
import { Node } from '../Node';
import { NodeEvent } from '../NodeEvent';
import { Label } from './Label';
import { LabelOutline } from './LabelOutline';
import { RichText } from './RichText';

class Listener extends Component {
  onLink = vi.fn();
}

let node: Node;
let text: RichText;
beforeEach(() => {
  node = new Node('rich');
  // With the origin at the top left, x starts at 0 and lines go down into negative y.
  node.setAnchor(0, 1);
  node.addComponent(Listener);
  text = node.addComponent(RichText);
  Object.assign(text, { fontSize: 20, lineHeight: 24 });
  engine.root.addChild(node);
});

/** The text of each piece, with its left edge and the middle of its height. */
const pieces = () =>
  text.segments.map(piece => {
    const rect = piece.rect();
    return [piece.getComponent(Label)?.string ?? 'image', rect.x, rect.center.y];
  });

test('puts differently styled pieces into lines and takes their size', () => {
  text.string = '一<color=#ff0000><size=30>二</size></c>ab\n三';
  engine.step();
  // The largest piece sets the height of the first line, 30, so its middle is at -15. The second
  // line keeps 24, with its middle at -30 - 12 = -42.
  expect(pieces()).toEqual([
    ['一', 0, -15],
    ['二', 20, -15],
    ['ab', 50, -15],
    ['三', 0, -42],
  ]);
  expect([node.width, node.height, text.lineCount]).toEqual([70, 54, 2]);
});

test('wraps at its greatest width, also where a piece begins', () => {
  Object.assign(text, { string: '一二三<b>四五六</b>', maxWidth: 80, horizontalAlign: 'right' });
  engine.step();
  // Three characters take 60 of 80, so one more fits before the wrap. The last line is 40 wide and
  // moves right by the 40 left over.
  expect(pieces()).toEqual([
    ['一二三', 0, -12],
    ['四', 60, -12],
    ['五六', 40, -36],
  ]);
  expect([node.width, node.height]).toEqual([80, 48]);
});

test('an outline reaches over the neighbours instead of moving them', () => {
  text.string = '一<outline color=#ff0000 width=2>二</outline>三';
  engine.step();
  // The outlined label is 24 wide and starts 2 early, at 18, yet takes only 20 of the line.
  expect(pieces()).toEqual([
    ['一', 0, -12],
    ['二', 18, -12],
    ['三', 40, -12],
  ]);
  const outline = text.segments[1]!.getComponent(LabelOutline)!;
  expect([outline.color, outline.width]).toEqual([new Color(255, 0, 0), 2]);
});

test('a text that is built outside the scene leaves the outline of the one before behind', () => {
  node.removeFromParent();
  // The second call gets the first one's label node back, with its outline component still on it;
  // a stale measure would give 24.
  const widthOf = (string: string) => {
    text.string = string;
    text.measureNow();
    return node.width;
  };
  expect([widthOf('<outline width=2>一</outline>'), widthOf('一')]).toEqual([20, 20]);
});

test('pictures stand in the line, or begin the next one', () => {
  text.imageAtlas = new SpriteAtlas();
  text.imageAtlas.set('coin', new SpriteFrame(Texture.fromPixels(new Uint8Array(4), 30, 40)));
  Object.assign(text, {
    string: `一<img src='coin' align=center/>二<img src='coin' width=50/><img src='none'/>`,
    maxWidth: 100,
  });
  engine.step();
  // The second picture would end at 70 + 50 = 120, past 100, so it starts a line. The one missing
  // from the atlas leaves no piece.
  expect(pieces()).toEqual([
    ['一', 0, -20],
    ['image', 20, -20],
    ['二', 50, -20],
    ['image', 0, -60],
  ]);
});

test('a listener may change the width whenever it hears of a new size', () => {
  const greatest = 100;
  node.on('size-changed', () => {
    // Setting `maxWidth` here asks for another measure from within the running one, which works
    // because `measureNow` sets the size as its last step.
    if (node.width >= greatest && text.maxWidth !== greatest) text.maxWidth = greatest;
    else if (node.width < greatest && text.maxWidth !== 0) text.maxWidth = 0;
  });
  const sizeOf = (string: string) => {
    text.string = string;
    engine.step();
    return [node.width, node.height];
  };
  expect(sizeOf('一二三四五六七')).toEqual([100, 48]);
  expect(sizeOf('一二三四五六七八九十一')).toEqual([100, 72]);
});

test('a tap calls the handler on the text’s own node', () => {
  text.string = `看<on click='onLink' param='{"id":1}'>这里</on>`;
  engine.step();
  const tap = new NodeEvent('touch-end');
  text.segments[1]!.dispatch(tap);
  expect(node.getComponent(Listener)!.onLink.mock.calls).toEqual([['{"id":1}', tap]]);
  expect(text.segments[0]!.hasListener('touch-end')).toBe(false);
});

test('uncoloured pieces follow the node’s colour; a new text uses the nodes again, a copy makes its own', () => {
  text.string = '一<color=#00ff00>二</c>';
  engine.step();
  node.color = new Color(255, 0, 0);
  expect(text.segments.map(piece => piece.color.toHex())).toEqual(['#ff0000', '#00ff00']);

  const before = new Set(text.segments);
  text.string = '三<b>四</b>';
  engine.step();
  // Compared as sets, since spare nodes are taken from the end and so change their order.
  expect(new Set(text.segments)).toEqual(before);

  const copy = instantiate(node);
  engine.root.addChild(copy);
  engine.step();
  // Two children, not four: the copy holds just the pieces it built itself.
  expect([copy.children.length, copy.width]).toEqual([2, 40]);
});
