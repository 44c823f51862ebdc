import { expect, test } from 'vitest';
import { Label } from '../../engine/components/Label';
import { Mask } from '../../engine/components/Mask';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { Node } from '../../engine/Node';
import { ArcDirection, RadialProgress } from './RadialProgress';

function ring(direction: ArcDirection, startAngle: number, endAngle: number) {
  const node = new Node('ring');
  engine.root.addChild(node);
  const progress = node.addComponent(RadialProgress);
  Object.assign(progress, { direction, startAngle, endAngle, radius: 100 });
  progress.mask = node.addComponent(Mask);
  progress.progressLabel = node.addComponent(Label);
  /** Which eighths of the circle show, from the right and counter-clockwise. */
  const shown = () =>
    [22, 67, 112, 157, 202, 247, 292, 337]
      .map(degrees => (degrees * Math.PI) / 180)
      .map(angle =>
        progress.mask!.contains(node.toWorld({ x: Math.cos(angle) * 50, y: Math.sin(angle) * 50 })) ? 1 : 0,
      )
      .join('');
  return { progress, shown };
}

test.each([
  ['counter-clockwise half of a turn', ArcDirection.CounterClockwise, 0, 360, 5, '11110000', '5/10'],
  ['clockwise a quarter of a turn', ArcDirection.Clockwise, 90, 90, 2.5, '11000000', '2.5/10'],
  ['clockwise a whole turn', ArcDirection.Clockwise, 90, 90, 10, '11111111', '10/10'],
  ['clockwise past 0°', ArcDirection.Clockwise, 45, 225, 5, '10000001', '5/10'],
  ['counter-clockwise past 0°', ArcDirection.CounterClockwise, 270, 90, 5, '00000011', '5/10'],
  ['nothing yet', ArcDirection.Clockwise, 90, 90, 0, '00000000', '0/10'],
  ['no more than everything', ArcDirection.CounterClockwise, 0, 180, 12, '11110000', '12/10'],
])('%s', (_, direction, startAngle, endAngle, curValue, sector, text) => {
  const { progress, shown } = ring(direction, startAngle, endAngle);
  progress.data = { maxValue: 10, curValue };
  clock.advance(0.02);
  expect([shown(), progress.progressLabel!.string]).toEqual([sector, text]);
});

test('without a maximum nothing shows, and a new value alone keeps the maximum', () => {
  const { progress, shown } = ring(ArcDirection.CounterClockwise, 0, 360);
  progress.data = { maxValue: 0, curValue: 3 };
  clock.advance(0.02);
  expect([shown(), progress.progressLabel!.string]).toEqual(['00000000', '3/0']);
  progress.data = { maxValue: 8, curValue: 0 };
  clock.advance(0.02);
  progress.lbFun = (value, maximum) => `${maximum - value} left`;
  progress.curValue = 2;
  clock.advance(0.02);
  expect([shown(), progress.progressLabel!.string]).toEqual(['11000000', '6 left']);
});
