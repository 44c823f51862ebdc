import { expect, test } from 'vitest';
import { NumFormat } from '../../core/text/NumFormat';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { Node } from '../../engine/Node';
import { RollNumberLabel } from './RollNumberLabel';

function makeLabel(): RollNumberLabel {
  const label = new Node('power').addComponent(RollNumberLabel);
  label.string = '战力';
  engine.root.addChild(label.node);
  engine.step();
  return label;
}

/** Everything that the label shows within a second. */
function textsOf(label: RollNumberLabel): string[] {
  const texts = new Set([label.string]);
  for (let i = 0; i < 60; i++) {
    clock.advance(1 / 60);
    texts.add(label.string);
  }
  return [...texts];
}

test.each([
  { to: 15, roll: /^\d+$/, what: 'whole numbers roll through whole numbers' },
  { to: 10.5, roll: /^\d+(\.\d\d?)?$/, what: 'one with decimals shows them on the way' },
])('$what', ({ to, roll }) => {
  const label = makeLabel();
  label.value = 10;
  expect(label.string).toBe('10');
  label.value = to;
  const texts = textsOf(label);
  expect(texts.filter(text => !roll.test(text))).toEqual([]);
  expect([texts[0], texts.length > 3, texts.at(-1)]).toEqual(['10', true, String(to)]);
});

test('it waits, starts over from what it shows, and is there at once after a pause', () => {
  const label = makeLabel();
  label.delay = 0.5;
  label.value = 0;
  label.value = 100;
  clock.advance(0.5);
  expect(label.string).toBe('0');
  clock.advance(0.05);
  const { shownValue } = label;
  expect(shownValue).toBeGreaterThan(0);
  label.value = 0;
  clock.advance(0.4);
  expect(label.shownValue).toBe(shownValue);
  label.node.active = false;
  expect(label.string).toBe('0');
});

test('before its first number it keeps the text of its prefab, also when it is hidden', () => {
  const label = makeLabel();
  label.prefix = 'x';
  label.node.active = false;
  expect(label.string).toBe('战力');
});

test('it takes the parts of a shortened number, and the same one again after none', () => {
  const label = makeLabel();
  for (let i = 0; i < 2; i++) {
    NumFormat.formatNumParts(1234567, label, 'x');
    expect(label.string).toBe('x123.4万');
    label.clear();
    expect(label.string).toBe('');
  }
});
