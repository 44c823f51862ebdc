import { beforeEach, expect, test } from 'vitest';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { Sprite } from '../../engine/components/Sprite';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { node } from '../../engine/prefab';
import { fill } from '../prefabs/layouts';
import { PopupView } from './PopupView';
import { openView, startUI, troublesOf } from './testing';
import type { UIMgr } from './UIMgr';

@RegisterClass('AskPopup')
class AskPopup extends PopupView {}

@RegisterClass('RulePopup')
class RulePopup extends PopupView {
  override maskAlpha = 1.5;
  override maskFadeTime = 0.1;
}
for (const name of ['AskPopup', 'RulePopup']) {
  registerPrefabs({ [`${name}.prefab.ts`]: { default: node(name, { size: [400, 300], scale: 1.2 }) } });
}

@RegisterClass('ScreenPopup')
class ScreenPopup extends PopupView {}
registerPrefabs({ 'ScreenPopup.prefab.ts': { default: node('ScreenPopup', { size: [400, 300] }, fill()) } });

const { Window } = ViewLayerType;
const beside = { x: 360, y: 100 };
let ui: UIMgr;

beforeEach(() => {
  ui = startUI();
});

const layer = () => ui.getLayerNode(Window)!.children.map(child => child.name);
const dark = () => ui.getLayerNode(Window)!.getChild('dark');
/** The share of the light that the dark takes. */
const darkness = () => {
  const { bytes } = dark()!.getComponent(Sprite)!.frame!.texture!.source as { bytes: Uint8Array };
  return (dark()!.opacity / 255) * (bytes[3]! / 255);
};

test('it grows over the darkened screen, and a tap beside it closes it', () => {
  const popup = ui.open(AskPopup, Window)!;
  expect(layer()).toEqual(['dark']);
  clock.advance(0.05);
  expect(popup.root!.scale).toBeLessThan(1);
  tap(beside);
  expect(ui.isOpen(AskPopup)).toBe(true);
  clock.advance(0.5);
  expect([popup.root!.scale, darkness(), dark()!.height]).toEqual([1.2, expect.closeTo(0.56), 1580]);
  tap(popup.root!);
  expect(ui.isOpen(AskPopup)).toBe(true);
  tap(beside);
  expect(ui.isOpen(AskPopup)).toBe(false);
  clock.advance(0.5);
  expect(layer()).toEqual([]);
});

test('a double tap that was meant for what it has opened over leaves it there', () => {
  ui.open(AskPopup, Window);
  clock.advance(0.2);
  tap(beside);
  clock.advance(0.25);
  tap(beside);
  expect(ui.isOpen(AskPopup)).toBe(true);
});

test('one that fills the screen does so each time', () => {
  for (const _ of [1, 2]) {
    const { x, y, width, height } = openView(ScreenPopup).root!.worldRect();
    expect([x, y, width, height]).toEqual([0, 0, 720, 1280]);
    ui.close(ScreenPopup);
    clock.advance(1);
  }
});

test('it may refuse the tap', () => {
  openView(AskPopup).closeOnMaskTap = false;
  tap(beside);
  expect(ui.isOpen(AskPopup)).toBe(true);
});

test('while it is open, it can clear or darken the screen, and let touches through', () => {
  const popup = ui.open(AskPopup, Window)!;
  clock.advance(0.05);
  popup.maskAlpha = 1; // on the way there
  clock.advance(1);
  expect(darkness()).toBe(1);
  popup.maskAlpha = 0;
  expect(darkness()).toBe(0);
  popup.blockInput = false;
  tap(popup.root!);
  expect(ui.isOpen(AskPopup)).toBe(false);
});

test('each stands directly above its own dark, the one opened last on top', () => {
  ui.open(AskPopup, Window);
  ui.open(RulePopup, Window);
  clock.advance(1);
  expect(layer()).toEqual(['dark', 'AskPopup', 'dark', 'RulePopup']);
  ui.open(AskPopup, Window);
  expect(layer()).toEqual(['dark', 'RulePopup', 'dark', 'AskPopup']);
  expect(darkness()).toBe(1);
});

test.each([true, false])('opened again while it closes, it stays (animated: %s)', playTransition => {
  const popup = openView(AskPopup);
  ui.close(AskPopup);
  clock.advance(0.1);
  expect(ui.open(AskPopup, Window, undefined, playTransition)).toBe(popup);
  clock.advance(1);
  expect([popup.root!.activeInHierarchy, popup.root!.scale, popup.root!.opacity]).toEqual([true, 1.2, 255]);
  expect(layer()).toEqual(['dark', 'AskPopup']);
});

test('without its animation it has its full size at once, also after a closing that shrank it', () => {
  const openAtOnce = () => {
    const popup = ui.open(AskPopup, Window, undefined, false)!;
    clock.advance(0.05);
    return [popup.isOpen, popup.root!.scale];
  };
  expect(openAtOnce()).toEqual([true, 1.2]);
  ui.close(AskPopup);
  clock.advance(1);
  expect(openAtOnce()).toEqual([true, 1.2]);
});

test('hidden while it opens, it does not count as open', () => {
  const popup = ui.open(AskPopup, Window)!;
  clock.advance(0.1);
  popup.hide();
  clock.advance(1);
  expect(popup.isOpen).toBe(false);
});

test('it leaves nothing behind, and destroyed it is gone at once', () => {
  expect(troublesOf('AskPopup')).toEqual([]);
  openView(AskPopup);
  ui.restart();
  engine.step();
  expect(layer()).toEqual([]);
});
