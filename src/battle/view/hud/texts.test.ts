import { beforeEach, expect, test } from 'vitest';
import { HitOutcome } from '../../../data/BattleEnum';
import { BuffKind } from '../../../data/BuffKind';
import { clock } from '../../../engine/headless/drivers';
import type { BattleLayerComponent } from '../scene/BattleLayerComponent';
import type { FloatText } from '../scene/BattleSceneComponent';
import { RisingText, TextPicture } from './RisingText';
import { blow, openLayer } from './testing';

let layer: BattleLayerComponent;
beforeEach(() => {
  layer = openLayer();
});

/** Those that can be seen, from the first to the last. */
const rising = () =>
  layer.node
    .getComponentsInChildren(RisingText)
    .filter(({ node }) => node.opacity > 0)
    .sort((a, b) => a.node.zIndex - b.node.zIndex);

/** "Strike 格挡 100": the picture, the word and the number. */
const told = () =>
  rising().map(({ picture, pictures, word, amount }) => {
    const sign = picture?.node.active ? TextPicture[pictures.indexOf(picture.frame!)] : '';
    return [sign, word?.string, amount?.string].filter(Boolean).join(' ');
  });

const by = (...outcomes: HitOutcome[]) => ({ status: outcomes.reduce((bits, outcome) => bits | (1 << outcome), 0) });
const { Miss, Crit, Parry, Lose, HitOutcome_3 } = HitOutcome;

test.each<[string, Partial<FloatText>, string]>([
  ['a blow tells its number', {}, '100'],
  ['so does one that does nothing', { value: 0 }, '0'],
  ['large numbers are shortened', { value: -123_456_789 }, '1.234亿'],
  ['a miss has no number', by(Miss), '闪避'],
  ['nor has it when it would have been critical', by(Miss, Crit), '闪避'],
  ['nor has a blow on somebody immune', by(Lose), '免疫'],
  ['a critical hit strikes', by(Crit), 'Strike 100'],
  ['a parried one tells so', by(Parry, Crit), 'Strike 格挡 100'],
  ['an outcome without a look of its own is told plainly', by(HitOutcome_3, Crit), '100'],
  ['a cure is never critical', { value: 50, ...by(Crit) }, 'Cure 50'],
  ['poison has its own sign', { kind: BuffKind.Poison, ...by(Crit) }, 'Poison 100'],
  ['damage of other buffs is told plainly', { kind: BuffKind.Thorny, ...by(Crit) }, '100'],
])('%s', (_, change, text) => {
  layer.notify(blow(change));
  clock.advance(0.05);
  expect(told()).toEqual([text]);
});

test('the name of a buff rises in the colour of its kind', () => {
  for (const style of [0, 1, 2, 7]) layer.addBuffText(`buff${style}`, style, { x: style * 200, y: 0 });
  clock.advance(0.5);
  expect(told()).toEqual(['buff0', 'buff1', 'buff2', 'buff7']);
  expect(rising().map(({ word }) => word!.node.color.toHex())).toEqual(['#ffffff', '#91e14d', '#f44b29', '#ffffff']);
});

test('of many blows at once one follows the other, faster in a faster battle', () => {
  layer.setSpeed(2);
  for (let value = 1; value <= 50; value++) layer.notify(blow({ value: -value, pos: { x: value * 200, y: 0 } }));
  const starts: number[] = [];
  for (let frame = 0; starts.length < 50 && frame < 400; frame++) {
    const newest = Number(told().at(-1) ?? 0);
    if (newest > starts.length) starts.push(frame / 60);
    expect(newest).toBe(starts.length);
    clock.advance(1 / 60);
  }
  expect(starts.at(-1)! - starts[0]!).toBeCloseTo(49 * 0.05, 1);
  clock.advance(0.5); // the whole way of the last one
  expect(told()).toEqual([]);
});

test('numbers over one unit stand above each other', () => {
  for (const value of [-1, -2, -3]) layer.notify(blow({ value }));
  clock.advance(0.4);
  const heights = rising().map(({ node }) => node.y);
  expect(heights).toHaveLength(3);
  heights.slice(1).forEach((height, i) => {
    expect(height - heights[i]!).toBeGreaterThan(25);
  });
});

test.each<[string, () => void]>([
  ['a new battle begins', () => layer.reset()],
  [
    'nobody looked on for a while',
    () => {
      layer.hideEffects = true;
      layer.notify(blow());
      layer.hideEffects = false;
    },
  ],
])('what waited to be told is forgotten when %s', (_, change) => {
  for (const value of [-1, -2, -3]) layer.notify(blow({ value }));
  clock.advance(0.05);
  change();
  layer.notify(blow({ value: -9 }));
  clock.advance(0.3);
  expect(told()).toEqual(['1', '9']);
});

test('texts are used again', () => {
  for (let round = 0; round < 5; round++) {
    for (const value of [-1, -2]) layer.notify(blow({ value }));
    clock.advance(2);
  }
  expect(layer.node.getComponentsInChildren(RisingText)).toHaveLength(2);
  layer.clear();
  expect(layer.node.getComponentsInChildren(RisingText)).toHaveLength(0);
});
