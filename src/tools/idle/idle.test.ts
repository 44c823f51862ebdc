import { beforeEach, expect, test, vi } from 'vitest';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { EventDispatcher } from '../../core/events/EventDispatcher';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { node } from '../../engine/prefab';
import { registerClass } from '../../engine/registry';
import { platformPort } from '../../platform/platformPort';
import { SDKMgr } from '../../platform/SDKMgr';
import { roleInfo } from '../../player/testing';
import { MainStateEventType } from '../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { mainStatePort } from '../../ui/state/mainStatePort';
import { openView, startUI, troublesOf } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { SettingModule } from '../settings/SettingModule';
import { FastPushView } from './FastPushView';
import { IdleWatcherView } from './IdleWatcherView';

class GardenView extends View {}
registerClass('GardenView', GardenView);
registerPrefabs({
  ...import.meta.glob('./*.prefab.ts', { eager: true }),
  'GardenView.prefab.ts': { default: node('GardenView', { size: [720, 1280] }) },
});

const middle = { x: 360, y: 640 };
const isCovered = () => UIMgr.Ins.isOpen(FastPushView);

beforeEach(() => {
  platformPort.role = () => roleInfo();
  SettingModule.Ins.idleSeconds = 60;
  startUI().open(IdleWatcherView, ViewLayerType.Top);
  clock.advance(0.5);
});

test('the overlay comes a minute after the last touch, which went to the game', () => {
  const garden = openView(GardenView);
  const onTap = vi.fn();
  garden.root!.on('touch-end', onTap);
  clock.advance(50);
  tap(middle);
  expect(onTap).toHaveBeenCalledOnce();
  clock.advance(59.5);
  expect(isCovered()).toBe(false);
  clock.advance(2);
  expect([isCovered(), engine.frameRate]).toEqual([true, 10]);
});

test('a tap ends it, and it waits for the next touch before it comes again', () => {
  clock.advance(63);
  tap(middle);
  clock.advance(0.5);
  expect([isCovered(), engine.frameRate]).toEqual([false, 60]);
  clock.advance(90);
  expect(isCovered()).toBe(false);
  tap(middle);
  clock.advance(63);
  expect(isCovered()).toBe(true);
});

test.each<[stored: number | undefined, before: number, after: number]>([
  [undefined, 890, 905],
  [0, 890, 905],
  [120, 110, 125],
])('with an idle time of %s it is there between %i and %i seconds', (stored, before, after) => {
  SettingModule.Ins.idleSeconds = stored!;
  clock.advance(before);
  const isEarly = isCovered();
  clock.advance(after - before);
  expect([isEarly, isCovered()]).toEqual([false, true]);
});

test('it follows the adventure, and goes with the player', () => {
  const adventure = new EventDispatcher();
  mainStatePort.progress = () => ({ sender: adventure, type: 1 });
  vi.spyOn(SDKMgr.Ins, 'getSwitch').mockReturnValue(30);
  const { progress } = openView(FastPushView) as unknown as { progress: { string: string } };
  expect(progress.string).toBe('极速推关中...');
  platformPort.stage = () => 12;
  adventure.emit(1);
  expect(progress.string).toBe('极速推关中(第12关)...');
  MainStateMgr.Ins.emit(MainStateEventType.Restarting);
  expect([isCovered(), engine.frameRate]).toEqual([false, 30]);
});

test('when all views close, the watcher stays', () => {
  UIMgr.Ins.closeAll();
  expect(UIMgr.Ins.isOpen(IdleWatcherView)).toBe(true);
});

test('the overlay leaves nothing behind', () => {
  expect(troublesOf('FastPushView')).toEqual([]);
});

test('whoever has left the game finds the title screen uncovered', () => {
  platformPort.role = () => undefined;
  clock.advance(90);
  expect(isCovered()).toBe(false);
});
