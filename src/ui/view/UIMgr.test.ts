import { beforeEach, describe, expect, test, vi } from 'vitest';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { JumpMgr } from '../../core/open/JumpMgr';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { clock } from '../../engine/headless/drivers';
import { node } from '../../engine/prefab';
import { setErrorReporter } from '../../engine/report';
import { startUI } from './testing';
import type { UIMgr } from './UIMgr';
import { View } from './View';
import { ViewEventType } from './ViewEventType';
import { ViewGroupType } from './ViewGroupType';

class TestView extends View<unknown> {}

@RegisterClass('A')
class A extends TestView {}
@RegisterClass('B')
class B extends TestView {}
@RegisterClass('C')
class C extends TestView {}
@RegisterClass('D')
class D extends TestView {}
@RegisterClass('Full')
class Full extends TestView {
  override isFullScreen = true;
}
@RegisterClass('Missing')
class Missing extends TestView {}
for (const name of ['A', 'B', 'C', 'D', 'Full']) {
  registerPrefabs({ [`${name}.prefab.ts`]: { default: node(name) } });
}

const { Screen, Battle, Menu, Window, Tooltip } = ViewLayerType;
let ui: UIMgr;

beforeEach(() => {
  $lastFlNm = '';
  ui = startUI();
});

const wait = (seconds = 0.5) => clock.advance(seconds);
const open = (...views: (typeof A)[]) => {
  for (const view of views) ui.open(view, Window);
  wait();
};
const openNames = () => [A, B, C, D, Full, Missing].filter(view => ui.isOpen(view)).map(view => view.name);

test('every step is announced', () => {
  const steps: unknown[] = [];
  for (const type of [0, 1, 2, 3, 4]) {
    ui.on(type, (_, args) => steps.push([ViewEventType[type], ...args]), steps);
  }
  open(A);
  open(A);
  ui.close(A);
  wait();
  expect(steps).toEqual([
    ['Open', 'A', Window],
    ['Shown', 'A', Window],
    ['Loaded', 'A'],
    ['Open', 'A', Window],
    ['Shown', 'A', Window],
    ['Closing', 'A'],
    ['Close', 'A'],
  ]);
});

test('a full-screen view hides what lies below it, from the moment it has opened', () => {
  const below = [Screen, Battle, Menu].map((layer, i) => ui.open([A, B, C][i]!, layer)!);
  const tip = ui.open(D, Tooltip)!;
  wait();
  ui.open(Full, Window);
  ui.open(D, Tooltip);
  const visible = () => [...below, tip].map(view => view.visible);
  expect(visible()).toEqual([true, true, true, true]);
  wait();
  expect(visible()).toEqual([false, false, false, true]);
  expect(below[0]!.root!.hiddenByView).toBe(true);
  ui.close(A);
  wait();
  ui.open(A, Tooltip);
  expect(visible()).toEqual([true, false, false, true]);
  ui.close(Full);
  expect(visible()).toEqual([true, true, true, true]);
});

describe('closed views', () => {
  const reopenAfter = (seconds: number, keepCached = false) => {
    const first = ui.open(A, Window)!;
    first.keepCached = keepCached;
    wait();
    ui.close(A);
    wait(seconds);
    return ui.open(A, Window) === first;
  };

  test.each([
    ['come back within their time', 55, false, true],
    ['are gone afterwards', 70, false, false],
    ['stay when they are marked', 70, true, true],
  ])('%s', (_, seconds, keepCached, isSame) => {
    expect(reopenAfter(seconds, keepCached)).toBe(isSame);
  });
});

describe('closing many', () => {
  test('spares the pinned ones and other layers, and nothing opens meanwhile', () => {
    ui.open(D, Menu);
    ui.pin(B);
    open(A, B, C);
    const interfere = () => {
      ui.closeLayer(Tooltip);
      ui.open(Full, Window);
    };
    ui.on(ViewEventType.Closing, interfere, ui);
    ui.closeWindows();
    wait();
    expect(openNames()).toEqual(['B', 'D']);
    ui.unpin(B);
    ui.closeAll();
    expect(openNames()).toEqual([]);
  });

  test('can take what was opened after a view, but for the pinned ones', () => {
    open(A, B, C, D);
    ui.pin(C);
    ui.close(B, false, true);
    expect(openNames()).toEqual(['A', 'C']);
    ui.close(C, false, true);
    expect(openNames()).toEqual(['A', 'C']);
  });
});

describe('views of one group', () => {
  beforeEach(() => {
    ui.registerGroup(ViewGroupType.Group1, [A, B, Missing], 1);
    ui.registerGroup(ViewGroupType.Group1, [C], 5);
    ui.registerGroup(ViewGroupType.Group1, [D], 1);
  });

  test('open one after the other, by priority and then as they came, with their latest arguments', () => {
    open(A, B, D, C);
    ui.open(B, Window, 'new');
    ui.close(D);
    const order = [openNames()];
    for (let i = 0; i < 3; i++) {
      ui.closeWindows();
      wait();
      order.push(openNames());
      if (ui.isOpen(B)) expect(ui.getView(B)!.args).toBe('new');
    }
    expect(order).toEqual([['A'], ['C'], ['B'], []]);
  });

  test('forget an opening that waited when the view opened otherwise', () => {
    open(A);
    ui.open(B, Window, 'old');
    ui.unregisterGroup(ViewGroupType.Group1, [B]);
    ui.open(B, Window, 'new');
    ui.close(A);
    wait();
    expect(ui.getView(B)!.args).toBe('new');
  });

  test('do not wait for one that fails to load', () => {
    setErrorReporter(() => {});
    ui.open(Missing, Window);
    open(B);
    expect(openNames()).toEqual(['B']);
  });

  test('are forgotten when the player leaves', () => {
    open(A, B);
    ui.restart();
    wait();
    expect(openNames()).toEqual([]);
  });
});

test('the screen layer shows one view at a time', () => {
  const changes: string[] = [];
  ui.on(ViewEventType.ScreenChanged, (_, [name]: [string]) => changes.push(name), ui);
  const show = (view: typeof A, layer: ViewLayerType) => {
    ui.open(view, layer);
    wait();
    return openNames();
  };
  expect(show(A, Screen)).toEqual(['A']);
  expect(show(C, Window)).toEqual(['A', 'C']);
  const { root } = ui.getView(A)!;
  root!.x = -720; // some screens slide away
  expect(show(B, Screen)).toEqual(['B', 'C']);
  expect(show(B, Screen)).toEqual(['B', 'C']);
  expect(show(A, Screen)).toEqual(['A', 'C']);
  expect(root!.x).toBe(0);
  expect(changes).toEqual(['A', 'B', 'B', 'A']);
});

test('a screen whose nodes come late does not take the place of one that was opened after it', () => {
  ui.open(B, Screen);
  wait();
  ui.close(B);
  wait();
  ui.open(A, Screen);
  ui.open(B, Screen);
  expect(openNames()).toEqual(['A', 'B']);
  wait();
  expect(openNames()).toEqual(['B']);
});

test('a view that is on its way is not drawn yet', () => {
  const redraw = vi.spyOn(A.prototype, 'refresh');
  ui.open(A, Window);
  ui.refresh(A);
  expect(redraw).not.toHaveBeenCalled();
  wait();
  ui.refresh(A, 'again');
  expect(redraw.mock.calls).toEqual([[undefined], ['again']]);
});

test('a listener that fails leaves no window half closed', () => {
  const errors: unknown[] = [];
  setErrorReporter(error => errors.push(error));
  open(A);
  const { root } = ui.getView(A)!;
  const fail = () => {
    throw new Error('listener');
  };
  for (const type of [ViewEventType.Closing, ViewEventType.Close]) ui.on(type, fail, ui);
  ui.close(A);
  wait();
  expect([root!.active, errors.length]).toEqual([false, 2]);
});

describe('a listener may', () => {
  const { Open, Shown, Loaded, Closing, Close } = ViewEventType;
  const errors: unknown[] = [];

  beforeEach(() => {
    errors.length = 0;
    setErrorReporter(error => errors.push(error));
  });

  test.each([Open, Shown, Loaded])('close what opens, on event %i', type => {
    ui.on(type, () => ui.close(A), ui);
    const view = ui.open(A, Window)!;
    wait();
    ui.open(A, Window); // now it comes from the cache
    wait();
    expect([errors, openNames(), view.root?.active ?? false]).toEqual([[], [], false]);
  });

  test.each([Closing, Close])('open again what closes, on event %i', type => {
    open(A);
    ui.on(type, () => ui.open(A, Window), ui);
    ui.close(A);
    wait();
    expect([errors, openNames(), ui.getView(A)!.root!.activeInHierarchy]).toEqual([[], ['A'], true]);
  });
});

test('the menu can be put away without closing it', () => {
  const menu = ui.open(A, Menu)!;
  wait();
  $hideMian();
  expect([menu.root!.activeInHierarchy, ui.isOpen(A)]).toEqual([false, true]);
  $showMian();
  expect(menu.root!.activeInHierarchy).toBe(true);
});

test('a jump leads to a window, and one to a main tab closes the others', () => {
  open(A);
  JumpMgr.Ins.registerJump(1701, B);
  JumpMgr.Ins.jumpTo(1701, 'new');
  wait();
  expect([openNames(), ui.getView(B)!.viewLayer, ui.getView(B)!.args]).toEqual([['B'], Window, 'new']);
  JumpMgr.Ins.close('B');
  expect(openNames()).toEqual([]);
});

test('a name that no view has opens nothing', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  expect([ui.open('Nobody', Window), ui.open('UIMgr', Window)]).toEqual([undefined, undefined]);
  expect($['UIMgr']).toBe(ui);
});
