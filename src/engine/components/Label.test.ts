/*
 * Checks how a label breaks, cuts or shrinks its text and which size its node ends up with. Most
 * results are read after an engine step, in which requested measurements settle; others call
 * `measureNow` and read them at once. The numbers rest on the font size of 20: a Chinese character
 * is 20 wide, a Latin letter 10.
 */
import { beforeEach, expect, test } from 'vitest';
import { BitmapFont } from '../assets/Font';
import { engine } from '../Engine';
import { instantiate } from '../instantiate';
import { Rect } from '../math';
import { Node } from '../Node';
import { Label } from './Label';
import { LabelOutline } from './LabelOutline';

let node: Node;
let label: Label;
beforeEach(() => {
  node = new Node('label');
  label = node.addComponent(Label);
  label.fontSize = 20;
  label.lineHeight = 24;
  engine.root.addChild(node);
});

/**
 * The node's size is set before the fields, so that an overflow which depends on it finds the
 * wanted one. Without a width the node keeps the size it has.
 */
function settled(fields: Partial<Label>, width?: number, height?: number) {
  if (width !== undefined) node.setSize(width, height ?? node.height);
  Object.assign(label, fields);
  engine.step();
  return { lines: label.lines, size: [node.width, node.height], font: [label.drawnFontSize, label.drawnLineHeight] };
}

// A node of 100 by 40 holds five Chinese characters in a line. Two lines need 24 + 20 = 44, more
// than 40, so "clamp" keeps one. Ten characters on one line fit at font size 10, and the line
// height shrinks along to 24 * 10 / 20 = 12.
test.each([
  [
    'none: the node takes the text’s size',
    { string: '一二\nab' },
    { lines: ['一二', 'ab'], size: [40, 48], font: [20, 24] },
  ],
  [
    'resizeHeight: the text wraps and the height follows',
    { string: '一二三四五六', overflow: 'resizeHeight' },
    {
      lines: ['一二三四五', '六'],
      size: [100, 48],
      font: [20, 24],
    },
  ],
  [
    'clamp: what lies outside is left out',
    { string: '一二三四五六七八九十一二', overflow: 'clamp' },
    {
      lines: ['一二三四五'],
      size: [100, 40],
      font: [20, 24],
    },
  ],
  [
    'ellipsis: one line, which tells that it was cut',
    { string: '一二三四五六', overflow: 'ellipsis' },
    { lines: ['一二三四…'], size: [100, 40], font: [20, 24] },
  ],
  [
    'ellipsis: a text that fits stays whole',
    { string: '一二三四五', overflow: 'ellipsis' },
    { lines: ['一二三四五'], size: [100, 40], font: [20, 24] },
  ],
  [
    'shrink: the largest font with which it fits',
    { string: '一二三四五六七八九十', overflow: 'shrink', wrap: false },
    {
      lines: ['一二三四五六七八九十'],
      size: [100, 40],
      font: [10, 12],
    },
  ],
  [
    'shrink: a text that fits keeps its size',
    { string: '一二', overflow: 'shrink' },
    { lines: ['一二'], size: [100, 40], font: [20, 24] },
  ],
] as const)('%s', (_, fields, result) => {
  expect(settled(fields, 100, 40)).toEqual(result);
});

test('measures at once when asked: one line first, wrapped when it is too long', () => {
  label.string = '一二三四五六七八九十一二三四五';
  label.measureNow();
  expect(node.width).toBe(300);
  label.overflow = 'resizeHeight';
  // 270 has room for 13 characters of 20, so the 15 characters take two lines of 24.
  node.width = 270;
  label.measureNow();
  expect([node.width, node.height]).toEqual([270, 48]);
});

test('outside the tree the setters and the measurement work too', () => {
  // Without a parent the label is not live and no measurement is requested for it; `measureNow`
  // works all the same.
  const other = new Node().addComponent(Label);
  other.string = 12;
  other.measureNow();
  expect([other.string, other.node.width]).toEqual(['12', 24]);
});

test('takes its size again after someone else wrote it, and follows outline and font', () => {
  settled({ string: 'ab' });
  node.width = 0;
  engine.step();
  expect(node.width).toBe(20);

  const outline = node.addComponent(LabelOutline);
  outline.width = 3;
  engine.step();
  // The outline of 3 counts on both sides: 20 + 6 wide and 24 + 6 high.
  expect([node.width, node.height]).toEqual([26, 30]);
  outline.enabled = false;
  engine.step();
  expect(node.width).toBe(20);

  const font = new BitmapFont();
  font.size = 40;
  font.glyphs.set('a', { rect: new Rect(), offsetX: 0, offsetY: 0, advance: 30 });
  label.font = font;
  engine.step();
  // The font is made for size 40, so at 20 the advance of 30 becomes 15. The "b" has no glyph and
  // adds nothing.
  expect(node.width).toBe(15);
});

// The first call lets the node take the text's size, the second fits the text into just that size.
// Subtracting the outline again may give slightly less than the text's width, which must not cause
// a break, a cut or a smaller font.
test.each(['resizeHeight', 'clamp', 'shrink'] as const)('an outlined text fits into its own size: %s', overflow => {
  node.addComponent(LabelOutline).width = 1;
  const before = settled({ string: '一二三', fontSize: 10.2 });
  expect(settled({ overflow })).toEqual(before);
});

test('a text that changes when it hears of its size settles in the same frame', () => {
  node.on('size-changed', () => {
    // Runs inside `measureNow`, from `setSize`. The new text asks for another measurement, which
    // the same step must still carry out.
    if (node.width > 100) label.string = '短';
  });
  expect(settled({ string: '一二三四五六七八' }).size).toEqual([20, 24]);
});

test('a copy measures itself', () => {
  settled({ string: 'ab' });
  const copy = instantiate(node);
  engine.root.addChild(copy);
  copy.getComponent(Label)!.string = 'abcd';
  engine.step();
  // The copy must not write its size to the original's node, nor take its own text as already
  // measured.
  expect([node.width, copy.width]).toEqual([20, 40]);
});
