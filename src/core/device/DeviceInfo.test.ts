import { expect, test } from 'vitest';
import { engine } from '../../engine/Engine';
import { system } from '../../engine/system';
import { DeviceInfo } from './DeviceInfo';

const noInsets = engine.screen.insets;

const notch = (top: number) => (engine.screen.insets = { left: 0, top, right: 0, bottom: 20 });

test('the notch is at the top only while the phone is held upright, and Windows has none', () => {
  const tops = [50, 0, 50].map(top => {
    notch(top);
    return DeviceInfo.Ins.topInset;
  });
  expect(tops).toEqual([50, 0, 50]);
  globalThis.$win = true;
  expect(DeviceInfo.Ins.topInset).toBe(0);
});

test('only an iPhone whose screen has unsafe edges needs the wide pad', () => {
  const pads = [false, true].flatMap(iphone => {
    globalThis.$iphone = iphone;
    engine.screen.insets = noInsets;
    const whole = DeviceInfo.Ins.notchPad;
    notch(50);
    return [whole, DeviceInfo.Ins.notchPad];
  });
  expect(pads).toEqual([10, 10, 10, 25]);
});

test.each([
  [1440, 2560, 1, 0],
  [360, 640, 0.5, 180],
])('a screen of %i x %i', (width, height, scale, loss) => {
  engine.resize(width, height);
  expect([DeviceInfo.Ins.getHeightScale(), DeviceInfo.Ins.getWidthLoss()]).toEqual([scale, loss]);
});

test.each([
  ['mobile browser', 100, true, { IsMobileApp: false, IsPC: false, IsXyx: false }],
  ['desktop browser', 101, false, { IsMobileApp: false, IsPC: true, IsXyx: false }],
  ['WeChat on a phone', 104, true, { IsMobileApp: true, IsPC: false, IsXyx: true }],
  ['Alipay on a phone', 113, true, { IsMobileApp: true, IsPC: false, IsXyx: true }],
])('%s', (_, platform, isMobile, expected) => {
  Object.assign(system, { platform, isMobile });
  const { IsMobileApp, IsPC, IsXyx } = DeviceInfo.Ins;
  expect({ IsMobileApp, IsPC, IsXyx }).toEqual(expected);
});
