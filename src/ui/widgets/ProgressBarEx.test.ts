import { expect, test } from 'vitest';
import { Label } from '../../engine/components/Label';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { Node } from '../../engine/Node';
import { ProgressBarEx } from './ProgressBarEx';
import { SegmentProgressBar } from './SegmentProgressBar';

function makeBar<T extends ProgressBarEx>(type: new () => T): T {
  const node = new Node('bar');
  const bar = node.addComponent(type);
  bar.label = node.addComponent(Label);
  engine.root.addChild(node);
  return bar;
}

test('the bar follows its value, and stands at once after init', () => {
  const bar = makeBar(ProgressBarEx);
  const state = () => [bar.progress, bar.label!.string];
  bar.maxValue = 100;
  bar.curValue = 29.5;
  clock.advance(0.1);
  expect(bar.progress).toBeGreaterThan(0.15);
  expect(bar.progress).toBeLessThan(0.295);
  clock.advance(0.3);
  expect(state()).toEqual([0.295, '29/100']);
  bar.isPercent = true;
  bar.curValue = 500;
  bar.init(29, 100);
  expect(state()).toEqual([0.29, '29%']);
  bar.curValue = -5;
  clock.advance(0.4);
  expect(state()).toEqual([0, '0%']);
  bar.reset();
  clock.advance(0.4);
  expect(state()).toEqual([0, '0%']);
});

test.each([
  ['equal ways between unequal targets', [100, 10, 20], 0, [0, 5, 10, 60, 100, 900], [0, 1 / 6, 1 / 3, 5 / 6, 1, 1]],
  ['a short way to the first one', [10, 20, 100], 0.1, [5, 10, 15, 100], [0.05, 0.1, 0.325, 1]],
  ['one target', [40], 0.1, [10, 50], [0.25, 1]],
  ['no target', [], 0, [10], [0]],
])('segments: %s', (_, targets, startRatio, values, rates) => {
  const bar = makeBar(SegmentProgressBar);
  Object.assign(bar, { targets, startRatio });
  values.forEach((value, i) => {
    expect(bar.getRate(value)).toBeCloseTo(rates[i]!);
  });
  bar.init(values[0]!, 100);
  expect(bar.progress).toBeCloseTo(rates[0]!);
});
