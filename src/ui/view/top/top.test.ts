import { expect, test } from 'vitest';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { registerPrefabs } from '../../../engine/assets/prefabSource';
import { engine } from '../../../engine/Engine';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { Node } from '../../../engine/Node';
import { MainStateEventType } from '../../state/MainStateEventType';
import { MainStateMgr } from '../../state/MainStateMgr';
import { sampleArgs } from '../samples';
import { startUI, troublesOf, viewNames } from '../testing';
import { SideFrameView } from './SideFrameView';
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

test('frames fill what a wide screen has beside the game', () => {
  const view = startUI().open(SideFrameView, ViewLayerType.Top)!;
  const widths = (width: number) => {
    engine.resize(width, 1280);
    clock.advance(0.1);
    return ['left', 'right'].map(side => view.g(side).worldRect()).map(({ x, width }) => [x, width]);
  };
  engine.setDesignSize(720, 1280, 'height');
  expect(widths(1000)).toEqual([
    [0, 140],
    [860, 140],
  ]);
  expect(widths(720)).toEqual([
    [0, 0],
    [720, 0],
  ]);
  engine.setDesignSize(720, 1280, 'width');
});

test.each(viewNames(import.meta.glob('./*View.ts', { eager: true })))('%s leaves nothing behind', name => {
  expect(troublesOf(name)).toEqual([]);
});
