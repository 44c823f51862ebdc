import { expect, test, vi } from 'vitest';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import type { FunctionNoticeRow } from '../../../data/tables/FunctionNoticeTable';
import { registerPrefabs } from '../../../engine/assets/prefabSource';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { node } from '../../../engine/prefab';
import { MainStateMgr } from '../../state/MainStateMgr';
import { startUI, troublesOf } from '../../view/testing';
import { UIMgr } from '../../view/UIMgr';
import { View } from '../../view/View';
import { RewardFlyPopup } from './RewardFlyPopup';

@RegisterClass('CampView')
class CampView extends View {
  readonly shopBtn = this.g('shop');
}

registerPrefabs({
  ...import.meta.glob('./*.prefab.ts', { eager: true }),
  'CampView.prefab.ts': {
    default: node('CampView', node('shop', { at: [-100, -300] }), node('row', node('a'), node('b', { at: [50, 200] }))),
  },
});

/** Opens it over the camp, where these functions have opened; each is known by its fly target. */
function open(...targets: string[]): { popup: RewardFlyPopup; shown: number[] } {
  const notices = targets.map((target, id) => {
    const row: Partial<FunctionNoticeRow> = { id, pic: 'shuzhi/x', name: `功能${id}` };
    return { ...row, views: ['Other', 'CampView'], flyTargets: ['', target] } as FunctionNoticeRow;
  });
  const shown: number[] = [];
  vi.spyOn(MainStateMgr.Ins, 'getPending').mockReturnValue(notices);
  vi.spyOn(MainStateMgr.Ins, 'removePending').mockImplementation(id => void shown.push(id));
  startUI().open(CampView, ViewLayerType.Window);
  clock.advance(0.5);
  const popup = UIMgr.Ins.open(RewardFlyPopup, ViewLayerType.Window, { viewName: 'CampView' })!;
  clock.advance(0.5);
  return { popup, shown };
}

const pictures = (popup: RewardFlyPopup) => popup['content'].children;
const isOpen = () => UIMgr.Ins.isOpen(RewardFlyPopup);
const middle = { x: 360, y: 640 };

test('the functions appear one after the other, and count as seen', () => {
  const { popup, shown } = open('', '', '');
  expect(pictures(popup).map(({ x }) => x)).toEqual([123, 407, 691]);
  expect([popup['lb_desc'].string, shown]).toEqual(['功能0、功能1、功能2', [0, 1, 2]]);
  expect(pictures(popup).map(({ scale }) => scale > 0)).toEqual([true, false, false]);
});

test('a tap sends each to its place; what has none just goes', () => {
  const { popup } = open('CampView#shopBtn##', 'CampView#row#3#1', 'MailBoxView#list##');
  tap(middle);
  clock.advance(1);
  expect(popup['lb_count'].string).toBe('点击屏幕继续(5)s');
  tap(middle);
  clock.advance(0.36); // nearly there
  const places = pictures(popup).map(picture => {
    const { x, y } = picture.toWorld();
    return picture.active && [Math.round(x / 10), Math.round(y / 10)];
  });
  expect(places).toEqual([[26, 34], [41, 84], false]);
  clock.advance(1);
  expect([isOpen(), popup.isLoaded]).toEqual([false, false]);
});

test('nobody has to tap', () => {
  open('CampView#shopBtn#2#');
  clock.advance(4.5);
  expect(isOpen()).toBe(true);
  clock.advance(2);
  expect(isOpen()).toBe(false);
});

test('without news it closes at once', () => {
  open();
  expect(isOpen()).toBe(false);
});

test('it leaves nothing behind', () => {
  expect(troublesOf('RewardFlyPopup')).toEqual([]);
});
