import { beforeEach, expect, test, vi } from 'vitest';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { UserCacheMgr } from '../../../core/storage/UserCacheMgr';
import { EntityType } from '../../../data/EntityType';
import { registerPrefabs } from '../../../engine/assets/prefabSource';
import { clock } from '../../../engine/headless/drivers';
import { tap, typeText } from '../../../engine/headless/touch';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { ItemEntity } from '../../../net/entity/ItemEntity';
import { standIn } from '../../../net/entity/testing';
import { openView, troublesOf } from '../../view/testing';
import { UIMgr } from '../../view/UIMgr';
import { ImageRichText } from '../../widgets/ImageRichText';
import { ColorCostBtn } from '../button/ColorCostBtn';
import { ItemGrid } from '../item/ItemGrid';
import starPrefab from '../item/StarBar.prefab';
import { CostConfirmPopup } from './CostConfirmPopup';
import costPrefab from './CostConfirmPopup.prefab';
import { SkippableTipPopup } from './SkippableTipPopup';
import tipPrefab from './SkippableTipPopup.prefab';
import splashPrefab from './StartSplashView.prefab';
import { SweepTimesPopup } from './SweepTimesPopup';
import sweepPrefab from './SweepTimesPopup.prefab';
import './StartSplashView';

class Thing extends ItemEntity {
  override get config() {
    return { name: `物${this.code}`, icon: `item_${this.code}`, quality: 2 };
  }
}
for (const kind of [EntityType.Currency, EntityType.Item]) standIn(EntityFactory, kind, Thing);

registerPrefabs({
  'CostConfirmPopup.prefab.ts': { default: costPrefab },
  'SkippableTipPopup.prefab.ts': { default: tipPrefab },
  'StartSplashView.prefab.ts': { default: splashPrefab },
  'SweepTimesPopup.prefab.ts': { default: sweepPrefab },
  'StarBar.prefab.ts': { default: starPrefab },
});

beforeEach(() => UserCacheMgr.Ins.login(7));

const things = (grid: ItemGrid) => grid.items.map(thing => [thing?.kind, thing?.code, thing?.num]);

test('a question about rewards keeps its tick, and may ask itself again', () => {
  const reward = [
    [3, 1, 5],
    [1, 2, 500],
  ];
  const clickCB = vi.fn();
  const ask = (source: string) => UIMgr.Ins.open(SkippableTipPopup, ViewLayerType.Window, { desc: source, source });
  const popup = openView(SkippableTipPopup, { desc: '第一问', reward, source: 'first', clickCB });
  expect(things(popup.c('rewards', ItemGrid))).toEqual(reward);
  clickCB.mockImplementation(() => ask('second'));
  tap(popup.g('cb_tips'));
  tap(popup.g('cancelBtn'));
  clock.advance(1);
  expect(clickCB.mock.calls).toEqual([[{ kind: 0 }]]);
  expect([UserCacheMgr.Ins.getDaily('first'), UserCacheMgr.Ins.getDaily('second')]).toEqual([
    { isSkip: true },
    undefined,
  ]);
  expect([popup.isOpen, things(popup.c('rewards', ItemGrid))]).toEqual([true, []]);
  tap(popup.g('confirmBtn'));
  expect(UserCacheMgr.Ins.getDaily('second')).toEqual({ isSkip: true });
});

test('a price is paid once, and without one it is free', () => {
  const confirmCallback = vi.fn();
  const popup = openView(CostConfirmPopup, { tip: '重置？', cost: { kind: 1, code: 2, num: 20 }, confirmCallback });
  const button = popup.c('costBtn', ColorCostBtn);
  expect([button.costNode!.active, button.string]).toEqual([true, '确定']);
  tap(button.node);
  tap(button.node);
  expect([confirmCallback.mock.calls.length, UIMgr.Ins.isOpen(CostConfirmPopup)]).toEqual([1, false]);
  openView(CostConfirmPopup, { tip: '领取？', gainItems: [[3, 1, 5]] });
  UIMgr.Ins.refresh(CostConfirmPopup, { tip: '' });
  expect([popup.c('tip_lb', ImageRichText).string, button.costNode!.active, button.string]).toEqual([
    '领取？',
    false,
    '免费',
  ]);
});

test('the rewards of a sweep grow with the times, which have an end', () => {
  const SweepCB = vi.fn();
  const rewardItems = EntityFactory.Ins.createRewardList([{ kind: 1, code: 2, num: 20 }]);
  const popup = openView(SweepTimesPopup, { maxTimes: 3, rewardItems, SweepCB });
  tap(popup.g('stepperA1'));
  expect(things(popup.c('rewards', ItemGrid))).toEqual([[1, 2, 40]]);
  tap(popup.g('stepperBox'));
  typeText('5');
  tap(popup.g('confirmBtn'));
  expect([things(popup.c('rewards', ItemGrid)), SweepCB.mock.calls]).toEqual([[[1, 2, 60]], [[3]]]);
  UIMgr.Ins.open(SweepTimesPopup, ViewLayerType.Window, { maxTimes: 0 });
  clock.advance(1);
  expect(UIMgr.Ins.isOpen(SweepTimesPopup)).toBe(false);
});

test.each(['SkippableTipPopup', 'CostConfirmPopup', 'SweepTimesPopup', 'StartSplashView'])(
  '%s leaves nothing behind',
  name => {
    expect(troublesOf(name)).toEqual([]);
  },
);
