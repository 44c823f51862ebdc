import { beforeEach, describe, expect, test, vi } from 'vitest';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { UserCacheMgr } from '../../../core/storage/UserCacheMgr';
import { EntityType } from '../../../data/EntityType';
import { Prefab } from '../../../engine/assets/Prefab';
import { registerPrefabs } from '../../../engine/assets/prefabSource';
import { engine } from '../../../engine/Engine';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { instantiate } from '../../../engine/instantiate';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { entityPort } from '../../../net/entity/entityPort';
import { ItemEntity } from '../../../net/entity/ItemEntity';
import { RewardBundle } from '../../../net/entity/RewardBundle';
import { RewardEntityList } from '../../../net/entity/RewardEntityList';
import { standIn } from '../../../net/entity/testing';
import { ScrollListView } from '../../list/ScrollListView';
import { MainStateEventType } from '../../state/MainStateEventType';
import { MainStateMgr } from '../../state/MainStateMgr';
import { EMPTY, standInClasses } from '../../state/testing';
import { PopupView } from '../../view/PopupView';
import { openView, startUI, troublesOf } from '../../view/testing';
import { UIMgr } from '../../view/UIMgr';
import { GameLabel } from '../../widgets/GameLabel';
import starPrefab from '../item/StarBar.prefab';
import { type AgainConfig, SUMMON_TOGGLE_KEY } from './AgainConfig';
import { RewardBubble } from './RewardBubble';
import { RewardItem } from './RewardItem';
import { RewardListPopup } from './RewardListPopup';
import listPrefab from './RewardListPopup.prefab';
import { RewardPopup, type RewardPopupArgs } from './RewardPopup';
import rewardPrefab from './RewardPopup.prefab';
import { rewardBubble } from './rewardPrefabs';
import { ToyShowPopup } from './ToyShowPopup';
import toyPrefab from './ToyShowPopup.prefab';
import { toyShowPort } from './toyShowPort';
import './fillPorts';

const { Currency, Hero, Item, Toy } = EntityType;

const UNKNOWN = 404;

/** Items from 900 on stand for the hero with that code. */
class Thing extends ItemEntity {
  showAsHero = false;
  itemParams = { pool: [[Hero, 0, 1]] };

  override get config() {
    if (this.code === UNKNOWN) throw new Error('No table row');
    return { name: `物${this.code}`, icon: `item_${this.code}`, quality: 3 };
  }

  override init(record: Parameters<ItemEntity['init']>[0]) {
    super.init(record);
    this.showAsHero = record.kind === Item && record.code >= 900;
    this.itemParams = { pool: [[Hero, record.code, 1]] };
  }
}
for (const kind of [Currency, Hero, Item, Toy]) standIn(EntityFactory, kind, Thing);

class ObtainPopup extends PopupView {
  override prefabUrl = EMPTY;
}
standInClasses(ObtainPopup);

registerPrefabs({
  'RewardPopup.prefab.ts': { default: rewardPrefab },
  'RewardListPopup.prefab.ts': { default: listPrefab },
  'ToyShowPopup.prefab.ts': { default: toyPrefab },
  'StarBar.prefab.ts': { default: starPrefab },
});

const rewardsOf = (...things: [kind: number, code: number][]) =>
  EntityFactory.Ins.createRewardList(things.map(([kind, code]) => ({ kind, code, num: 5 }))) ?? new RewardEntityList();
const items = (count: number) => rewardsOf(...Array.from({ length: count }, (_, i): [number, number] => [Item, i + 1]));

let closings: number;
const countClosing = () => void closings++;

beforeEach(() => {
  startUI();
  closings = 0;
  entityPort.showTip = () => {};
  MainStateMgr.Ins.on(MainStateEventType.RewardPopupClosed, countClosing, countClosing);
  toyShowPort.toy = () => ({
    name: '碧落琴',
    icon: 'toy_1',
    quality: 5,
    baseAttrs: [[1, 10000]],
    exclusiveHeroKind: 0,
  });
});

const popup = () => UIMgr.Ins.getView(RewardPopup)!;
const isOpen = () => UIMgr.Ins.isOpen(RewardPopup);
const beside = { x: 360, y: 60 };

/** Which cells can be seen, by the codes of their things. */
function seen(): number[] {
  const list = popup().c('list', ScrollListView<RewardItem>);
  return list.items.flatMap((cell, i) => (list.getCellNode(i)?.opacity ? cell!.entity.code : []));
}

/** The window before the rewards, by its class and its code. */
function presented(): string | undefined {
  const view = UIMgr.Ins.getTopView(ViewLayerType.Window);
  return view && view !== popup() ? `${view.name} ${(view.args as { code: number }).code}` : undefined;
}

describe('the rewards appear one after the other', () => {
  test('and then the player may draw again', () => {
    const drawAgain = vi.fn();
    const onToggle = vi.fn();
    UserCacheMgr.Ins.login(7);
    const againCfg: AgainConfig = {
      toggleKey: 'skip',
      onToggle,
      getTip1: () => '再来一次',
      getTip2: () => '再来十次',
      onceCost: () => ({ kind: Item, code: 3, num: 1 }),
      tenCost: () => ({ kind: Item, code: 3, num: 10 }),
      drawAgain,
    };
    UIMgr.Ins.open(RewardPopup, ViewLayerType.Window, { rewards: items(30), againCfg });
    clock.advance(0.6);
    tap(beside);
    const early = seen().length;
    expect([early > 0 && early < 9, isOpen(), popup().g('again').active]).toEqual([true, true, false]);
    clock.advance(5);
    expect([seen().length, popup().g('again').active]).toEqual([30, true]);
    expect(popup().c('list', ScrollListView).scrollView!.offset().y).toBeGreaterThan(1000);
    tap(popup().g('onceBtn'));
    tap(popup().g('tenBtn'));
    tap(popup().g('toggle'));
    expect([drawAgain.mock.calls, onToggle.mock.calls]).toEqual([[[1], [10]], [[true]]]);
    expect(UserCacheMgr.Ins.getData('skip')).toEqual([true]);
  });

  test('and a second tap on the button that has brought them closes nothing', () => {
    openView(RewardPopup, { rewards: items(1) });
    UIMgr.Ins.open(RewardPopup, ViewLayerType.Window, { rewards: items(10) });
    tap(beside);
    expect(isOpen()).toBe(true);
  });

  test('each new hero and treasure after a window of its own', () => {
    openView(RewardPopup, { rewards: rewardsOf([Item, 1], [Hero, 50], [Hero, 50], [Toy, 60], [Item, 901]) });
    expect([seen(), presented()]).toEqual([[1], 'ObtainPopup 50']);
    for (const [codes, next] of [
      [[1, 50, 50], 'ToyShowPopup 60'],
      [[1, 50, 50, 60], 'ObtainPopup 901'],
      [[1, 50, 50, 60, 901], undefined],
    ]) {
      clock.advance(1);
      tap(beside);
      clock.advance(1);
      expect([seen(), presented()]).toEqual([codes, next]);
    }
  });

  test('a tap shows all up to the next new hero', () => {
    openView(RewardPopup, { rewards: rewardsOf([Item, 1]) });
    const things = Array.from({ length: 20 }, (_, i): [number, number] => [i === 14 ? Hero : Item, i + 1]);
    UIMgr.Ins.open(RewardPopup, ViewLayerType.Window, { rewards: rewardsOf(...things) });
    clock.advance(0.2);
    tap(popup().g('skipLayer'));
    expect([seen().length, presented()]).toEqual([14, 'ObtainPopup 15']);
    clock.advance(1);
    tap(beside);
    clock.advance(0.4);
    tap(popup().g('skipLayer'));
    expect([seen().length, popup().g('skipLayer').active]).toEqual([20, false]);
  });

  test('also when no table knows one of them', () => {
    const report = vi.spyOn(console, 'error').mockImplementation(() => {});
    openView(RewardPopup, { rewards: rewardsOf([Item, 1], [Item, UNKNOWN], [Item, 2]) });
    expect([seen(), report.mock.calls.length]).toEqual([[1, UNKNOWN, 2], 1]);
  });

  test.each<[name: string, args: Partial<RewardPopupArgs>, codes: number[]]>([
    ['a treasure that is known already', { noToyShow: true }, [60]],
    ['an item for a hero, when the player skips those', { againCfg: { toggleKey: SUMMON_TOGGLE_KEY } }, [901]],
  ])('%s needs no window', (_, args, codes) => {
    UserCacheMgr.Ins.login(7);
    UserCacheMgr.Ins.setData(SUMMON_TOGGLE_KEY, [true]);
    openView(RewardPopup, { rewards: rewardsOf([codes[0] === 60 ? Toy : Item, codes[0]!]), ...args });
    expect([seen(), presented()]).toEqual([codes, undefined]);
  });
});

describe('the rewards are credited once', () => {
  const bundleOf = () => {
    const bundle = new RewardBundle();
    return { bundle, apply: vi.spyOn(bundle, 'apply') };
  };

  test('when the window closes or others take their place', () => {
    const [first, second] = [bundleOf(), bundleOf()];
    entityPort.showRewards({ rewards: items(1), rewardBundle: first.bundle });
    clock.advance(1);
    expect(first.apply).not.toHaveBeenCalled();
    entityPort.showRewards({ rewards: items(2), rewardBundle: second.bundle });
    expect([first.apply, second.apply].map(apply => apply.mock.calls.length)).toEqual([1, 0]);
    clock.advance(1);
    tap(beside);
    clock.advance(1);
    expect([first.apply, second.apply].map(apply => apply.mock.calls.length)).toEqual([1, 1]);
    expect([isOpen(), closings]).toEqual([false, 1]);
  });

  test('also when it never came to the screen', () => {
    const { bundle, apply } = bundleOf();
    entityPort.showRewards({ rewards: items(1), rewardBundle: bundle });
    UIMgr.Ins.closeWindows();
    clock.advance(1);
    expect([apply.mock.calls.length, closings]).toEqual([1, 1]);
  });
});

test('a tap beside the rewards closes the window, one on a reward tells of it', () => {
  openView(RewardPopup, { rewards: items(4) });
  clock.advance(2);
  const list = popup().c('list', ScrollListView<RewardItem>);
  tap(list.getCellNode(3)!);
  expect(isOpen()).toBe(true);
  clock.advance(1);
  const { right, y } = list.node.worldRect();
  tap({ x: right - 20, y: y + 20 });
  expect(isOpen()).toBe(false);
});

test('it closes by itself, and a countdown ends with the rewards that it was for', () => {
  const label = () => popup().c('autoCloseText', GameLabel).string;
  openView(RewardPopup, { rewards: items(1), autoClose: { enabled: true } });
  expect(label()).toBe('3秒后自动关闭');
  UIMgr.Ins.open(RewardPopup, ViewLayerType.Window, { rewards: items(1) });
  expect(label()).toBe('点击空白处关闭');
  clock.advance(6);
  expect(isOpen()).toBe(true);
  UIMgr.Ins.open(RewardPopup, ViewLayerType.Window, { rewards: items(1), autoClose: { enabled: true, seconds: 1 } });
  clock.advance(1.5);
  expect([isOpen(), label()]).toEqual([true, '1秒后自动关闭']);
  clock.advance(1);
  expect([isOpen(), closings]).toEqual([false, 1]);
});

test('without rewards there is nothing to wait for', () => {
  openView(RewardPopup, { rewards: new RewardEntityList(), againCfg: { getTip1: () => '再来一次' } });
  expect([popup().g('onceBtn'), popup().g('tenBtn')].map(button => button.activeInHierarchy)).toEqual([true, false]);
});

test.each([
  [1, undefined],
  [1.5, '1.5倍'],
  [2.34, '2.3倍'],
  [3, '3倍'],
])('%d times the usual reward is marked %s', (rate, mark) => {
  openView(RewardPopup, { rewards: items(1), rates: [rate] });
  const cell = popup()
    .c('list', ScrollListView<RewardItem>)
    .getCellComponent(0)!;
  expect(cell.rateBg!.node.active ? cell.rateLb!.string : undefined).toBe(mark);
});

test.each([
  [1, 175, 225, 398],
  [4, 700, 225, 398],
  [5, 700, 450, 623],
])('the preview of %d rewards', (count, width, height, panel) => {
  const view = openView(RewardListPopup, { rewards: items(count) });
  expect([view.g('list').size, view.g('panel').height]).toEqual([{ width, height }, panel]);
  expect(view.g('list').getComponentsInChildren(RewardItem)).toHaveLength(count);
  tap(view.g('panel'));
  expect(UIMgr.Ins.isOpen(RewardListPopup)).toBe(true);
  tap(beside);
  expect(UIMgr.Ins.isOpen(RewardListPopup)).toBe(false);
});

test('the bubble stays on the screen and goes with the next touch, or with its view', () => {
  const place = instantiate(new Prefab(rewardBubble('bubble')));
  engine.root.addChild(place);
  const bubble = place.getComponent(RewardBubble)!;
  bubble.show(
    [
      [Item, 1, 5],
      [Item, 2, 5],
    ],
    { x: 0, y: 1270 },
    { x: 0, y: 100 },
  );
  engine.step();
  const { width } = bubble.bubble;
  expect([width, bubble.bubble.toWorld()]).toEqual([110 * 2 + 12 + 44, { x: width / 2, y: 1280 - 75 }]);
  tap({ x: 700, y: 20 });
  expect(bubble.root.active).toBe(false);
  bubble.show(items(1).entites, { x: 0, y: 0 });
  bubble.show([], { x: 0, y: 0 });
  expect(bubble.root.active).toBe(false);
  const chest = { x: 300, y: 300 };
  tap(chest);
  bubble.show(items(1).entites, chest);
  tap(chest); // of a quick second tap
  expect(bubble.root.active).toBe(true);
  for (const active of [false, true]) place.active = active;
  expect(bubble.root.active).toBe(false);
});

test('a treasure of one hero gives the rest only to them', () => {
  const lines = (name: string) => {
    const list = view.g(name);
    return list.active ? list.getComponentsInChildren(GameLabel).map(label => label.string) : [];
  };
  const toy = toyShowPort.toy(1)!;
  toyShowPort.toy = exclusiveHeroKind => {
    return { ...toy, exclusiveHeroKind, exclusiveAttrs: [[501, 1200]], extraAttrs: [['全队攻击', '5%']] };
  };
  let view = openView(ToyShowPopup, { code: 0 });
  expect([lines('attrs'), lines('heroAttrs')]).toEqual([['攻击 +100', '全队攻击 +5%'], []]);
  view = openView(ToyShowPopup, { code: 3 });
  expect([lines('attrs').slice(0, 1), lines('heroAttrs')]).toEqual([['攻击 +100'], ['攻击 +12%', '全队攻击 +5%']]);
});

test.each(['RewardPopup', 'RewardListPopup', 'ToyShowPopup'])('%s leaves nothing behind', name => {
  expect(troublesOf(name)).toEqual([]);
});
