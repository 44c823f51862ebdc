/*
 * Checks line breaking and markup parsing, mostly through tables whose rows hold a rule, an input
 * and the expected result. Line widths come from the headless driver at font size 10, where the
 * expected breaks fit 10 units for a Chinese character and 5 for a Latin letter. Markup results
 * are compared as lists of parts, built with small helpers that fill in the defaults. The rows
 * share no state, so their order is free.
 */
import { expect, test } from 'vitest';
import { Color } from '../Color';
import { measureWidth } from '../headless/drivers';
import { breakLines } from './breakLines';
import { escapeMarkup, parseMarkup } from './markup';

// In the punctuation row the fourth character and its comma are one unit: after 30 used units it
// passes 40, so both move down. In the last row a character wider than the line is still placed,
// because a break inside a unit needs a line that already holds something.
test.each([
  ['its own line breaks hold', 'ab\r\n\ncd', 100, ['ab', '', 'cd']],
  ['Chinese breaks between characters', '一二三四五', 40, ['一二三四', '五']],
  ['punctuation never begins a line', '一二三四，五', 40, ['一二三', '四，五']],
  ['an opening bracket stays with its text', '一二三（四）', 40, ['一二三', '（四）']],
  ['words stay whole, and the space at the break goes', 'one two three', 40, ['one two', 'three']],
  ['a word longer than a line is cut', 'abcdefghij', 40, ['abcdefgh', 'ij']],
  ['an indent stays', '  一二三四', 40, ['  一二三', '四']],
  ['a line too narrow for anything still takes a character', '一二', 5, ['一', '二']],
])('%s', (_, text, width, lines) => {
  expect(breakLines(text, width, part => measureWidth(part, 10))).toEqual(lines);
});

test('a text that goes on in a line begun by another leaves it when nothing fits', () => {
  const measure = (part: string) => measureWidth(part, 10);
  // 20 units are taken, so two characters reach 40 and the third starts a new line at 0.
  expect(breakLines('一二三', 40, measure, 20)).toEqual(['一二', '三']);
  // With 30 taken, "word" would end at 50. The empty first entry tells the caller that nothing was
  // added to the line already begun.
  expect(breakLines('word next', 40, measure, 30)).toEqual(['', 'word', 'next']);
});

const red = new Color(255, 0, 0);
const blue = new Color(0, 0, 255);
const text = (content: string, style = {}) => ({ text: content, style });
/**
 * Width, height and click may be left out here, since toEqual treats a property that is undefined
 * like one that is absent.
 */
const image = (fields: object) => ({ align: '', offset: { x: 0, y: 0 }, ...fields });

// A closing tag removes the last open tag of its name, which is why crosswise tags work. The row
// with a player's text starts from text that already holds an entity: its "&" is escaped too, and
// a single pass of unescaping gives back exactly what was written.
test.each([
  [
    'both closing tags, colours with and without #',
    '<color=#ff0000>a</c><color=ff0000>b</color>c',
    [text('a', { color: red }), text('b', { color: red }), text('c')],
  ],
  [
    'the inner style wins',
    '<color=#ff0000><b>a<color=#0000ff>b</c></b>c</color>',
    [text('a', { color: red, bold: true }), text('b', { color: blue, bold: true }), text('c', { color: red })],
  ],
  [
    'tags may close crosswise',
    '<i><u>a</i>b</u>',
    [text('a', { italic: true, underline: true }), text('b', { underline: true })],
  ],
  [
    'size, outline and breaks',
    '<size=30>a<br/></size><outline color=#0000ff width=2>b</outline>',
    [text('a', { fontSize: 30 }), text('\n', { fontSize: 30 }), text('b', { outline: { color: blue, width: 2 } })],
  ],
  [
    'a parameter holds JSON',
    `<on click='go' param='{"a":">"}'>x</on>`,
    [text('x', { click: { handler: 'go', param: '{"a":">"}' } })],
  ],
  [
    'pictures',
    `<img src='a/b' align=center width=30 height=20 offset=-4 click='go' param='1'/><img src=c/d/>`,
    [
      image({
        src: 'a/b',
        align: 'center',
        width: 30,
        height: 20,
        offset: { x: 0, y: -4 },
        click: { handler: 'go', param: '1' },
      }),
      image({ src: 'c/d' }),
    ],
  ],
  [
    'unknown and unclosed tags are text, a spare end is not',
    'a<b>1 < 2 <foo>x</foo></u>',
    [text('a<b>1 < 2 <foo>x</foo>')],
  ],
  [
    'a tag named like something that every object has',
    '<constructor>x</constructor>',
    [text('<constructor>x</constructor>')],
  ],
  ['an unclosed tag inside a closed one', '<u>a<b>b</u>', [text('a<b>b', { underline: true })]],
  ['what a player wrote shows as it is', escapeMarkup(`<b>&lt;"'</b>`), [text(`<b>&lt;"'</b>`)]],
  ['an unfinished tag', `<on click='a`, [text(`<on click='a`)]],
])('markup: %s', (_, markup, parts) => {
  expect(parseMarkup(markup)).toEqual(parts);
});
