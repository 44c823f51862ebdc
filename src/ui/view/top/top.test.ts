import { expect, test } from 'vitest';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { registerPrefabs } from '../../../engine/assets/prefabSource';
import { Sprite } from '../../../engine/components/Sprite';
import { engine } from '../../../engine/Engine';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { Node } from '../../../engine/Node';
import { MainStateEventType } from '../../state/MainStateEventType';
import { MainStateMgr } from '../../state/MainStateMgr';
import { sampleArgs } from '../samples';
import { startUI, troublesOf, viewNames } from '../testing';
import { UIMgr } from '../UIMgr';
import { frameWideScreens, SideFrameView } from './SideFrameView';
import { TipPanelMgr } from './TipPanelMgr';
import { TipPanelView } from './TipPanelView';
import { TouchEffectView } from './TouchEffectView';

registerPrefabs(import.meta.glob('./*.prefab.ts', { eager: true }));
sampleArgs(TipPanelView, () => '点击英雄查看详情');

test('touches spark, take a hint away, and reach what lies below', () => {
  const ui = startUI();
  let taps = 0;
  const below = new Node('below');
  below.setSize(100, 100);
  below.on('touch-end', () => taps++);
  ui.getLayerNode(ViewLayerType.Window)!.addChild(below);
  const effects = ui.open(TouchEffectView, ViewLayerType.Top)!;
  TipPanelMgr.Ins.init(TipPanelView, ui);
  TipPanelMgr.Ins.show('点击英雄查看详情');
  clock.advance(0.5);
  expect(ui.getView(TipPanelView)!.text.string).toBe('点击英雄查看详情');

  tap(below);
  const sparks = () => effects.root!.children.filter(child => child.active).map(child => child.toWorld());
  expect(sparks()).toEqual([below.toWorld()]);
  clock.advance(0.5);
  expect([sparks(), taps, ui.isOpen(TipPanelView)]).toEqual([[], 1, false]);

  TipPanelMgr.Ins.show('英雄正在前进');
  clock.advance(0.5);
  MainStateMgr.Ins.emit(MainStateEventType.TouchBlock, true, '请稍候');
  expect(ui.isOpen(TipPanelView)).toBe(false);
});

test('whatever the screen becomes, everything beside the game is covered, and nothing of the game', () => {
  startUI();
  engine.setDesignSize(720, 1280, 'whole');
  frameWideScreens();
  expect(UIMgr.Ins.isOpen(SideFrameView)).toBe(false);
  for (const [width, height] of [
    [1000, 1280],
    [2560, 1280],
    [3840, 1080],
    [720, 1280],
  ] as const) {
    engine.resize(width, height);
    clock.advance(1);
    const { visible } = engine.screen;
    const view = UIMgr.Ins.getView(SideFrameView)!;
    const [left, right] = ['left', 'right'].map(name => {
      const { fillStart, fillRange, node } = view.c(name, Sprite);
      const rect = node.worldRect();
      expect(rect.y <= 0 && rect.top >= visible.height).toBe(true);
      return [fillStart, fillStart + fillRange].map(share => rect.x + rect.width * share);
    }) as [[number, number], [number, number]];
    expect([left[1], right[0]]).toEqual([-360, 360].map(side => expect.closeTo(visible.width / 2 + side)));
    expect([left[0] < 0.5, right[1] > visible.width - 0.5]).toEqual([true, true]);
  }
});

test('what is folded away beside the game can’t be touched there', () => {
  const ui = startUI();
  engine.setDesignSize(720, 1280, 'whole');
  engine.resize(2560, 1280);
  const button = new Node('folded');
  button.setSize(80, 80);
  let taps = 0;
  button.on('touch-end', () => taps++);
  ui.getLayerNode(ViewLayerType.Screen)!.addChild(button);
  ui.open(SideFrameView, ViewLayerType.Top);
  clock.advance(1);
  const counts = [-900, -400, -300, 300, 400, 900].map(x => {
    button.x = x;
    taps = 0;
    tap(button);
    return taps;
  });
  expect(counts).toEqual([0, 0, 1, 1, 0, 0]);
});

test.each(viewNames(import.meta.glob('./*View.ts', { eager: true })))('%s leaves nothing behind', name => {
  expect(troublesOf(name)).toEqual([]);
});
