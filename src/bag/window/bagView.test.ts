import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import '../index';
import { EventDispatcher } from '../../core/events/EventDispatcher';
import { toast } from '../../core/open/toast';
import { ConfigTable } from '../../core/tables/ConfigTable';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { Label } from '../../engine/components/Label';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import type { ScrollListView } from '../../ui/list/ScrollListView';
import { MainStateEventType } from '../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { openView, troublesOf } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { BagItemType } from '../BagItemType';
import { BagModule } from '../BagModule';
import { bagPort } from '../bagPort';
import { fillItemTable } from '../item/fillItemTable';
import { ItemData } from '../item/ItemData';
import type { BagItemIcon } from './BagItemIcon';
import type { BagTabPage } from './BagTabPage';
import { BagView } from './BagView';
import { bagPages } from './bagPages';
import { GiftBagPage, MaterialBagPage } from './itemPages';

registerPrefabs(import.meta.glob(['./*.prefab.ts', '../../ui/common/item/StarBar.prefab.ts'], { eager: true }));

type Fields = Parameters<typeof fillItemTable>[0][number];

const bag = (...items: [code: number, num: number][]) =>
  BagModule.Ins.setAll(items.map(([code, num]) => ({ code, num })));

function makeItem(fields: Fields, num: number): ItemData {
  fillItemTable({ 1001: fields });
  bag([1001, num]);
  const item = new ItemData();
  item.init({ kind: 3, code: 1001 });
  return item;
}

// ---------------------------------------------------------------- what the tabs list

test.each<[name: string, fields: Fields, tabs: string[]]>([
  ['what can be used', { kind: 2, useMode: 1 }, ['礼包']],
  ['material', { kind: 3 }, ['材料']],
  ['pieces of something', { kind: 51, useMode: 2 }, ['礼包']],
  ['pieces of a hero', { kind: 12, useMode: 2 }, ['碎片']],
  ['other pieces', { kind: 62, useMode: 2 }, ['碎片']],
  ['pieces that can be used', { kind: 62, useMode: 1 }, ['礼包', '碎片']],
  ['what works in the background', { kind: 23, useMode: 1 }, []],
  ['hidden', { kind: 2, useMode: 1, showInBag: 0 }, []],
])('an item lies under its tab: %s', (_, fields, tabs) => {
  makeItem(fields, 1);
  expect([...bagPages.values()].filter(page => page.getItems().length).map(({ title }) => title)).toEqual(tabs);
});

test.each([
  [9, false],
  [10, true],
])('pieces can be put together when there are enough: %i of 10', (num, isEnough) => {
  const item = makeItem({ kind: 51, effect: '{"need":10}' }, num);
  expect([GiftBagPage.canUse!(item), GiftBagPage.marks!(item).hasDot]).toEqual([isEnough, isEnough]);
});

test.each([
  [198, 2],
  [201, 0],
  [195, undefined],
])('with %i of 200 divine weapons, of five packs of them only so many can be opened: %s', (count, limit) => {
  ConfigTable.parse(['', '', '', '', 'magicBagCap\t200\t\t0'].join('\r\n'));
  vi.spyOn(bagPort, 'weaponCount').mockReturnValue(count);
  const open = vi.spyOn(UIMgr.Ins, 'open').mockReturnValue(undefined);
  const itemInfo = makeItem({ kind: 8, useMode: 1, effect: '[[11,7,1]]' }, 5);
  GiftBagPage.onUse!(itemInfo);
  expect(open.mock.calls[0]![2]).toEqual({ itemInfo, limit });
});

test('the only material with a button pays for the contest, while that takes place', () => {
  const tips = vi.spyOn(toast, 'show').mockImplementation(() => {});
  const open = vi.spyOn(UIMgr.Ins, 'open').mockReturnValue(undefined);
  const ticket = makeItem({ kind: 3 }, 5);
  expect(MaterialBagPage.canUse!(ticket)).toBe(false);
  const contest = { code: ticket.code, isOpen: false };
  vi.spyOn(bagPort, 'contestTicket').mockReturnValue(contest);
  MaterialBagPage.onUse!(ticket);
  expect([MaterialBagPage.canUse!(ticket), tips.mock.calls.length, open.mock.calls.length]).toEqual([true, 1, 0]);
  contest.isOpen = true;
  MaterialBagPage.onUse!(ticket);
  expect(open.mock.calls[0]![2]).toEqual({ itemInfo: ticket, onConfirm: bagPort.buyContestTries });
});

// ---------------------------------------------------------------- the window

beforeEach(() => {
  fillItemTable({
    1: { kind: 3, quality: 2 },
    2: { kind: 3, quality: 5 },
    3: { kind: 3, quality: 2 },
    4: { kind: 3, quality: 2 },
    5: { kind: 2, useMode: 1, quality: 4 },
  });
});

/** The names in the list, with the chosen one in brackets, and what the window tells about. */
function look(view: BagView): string[] {
  clock.advance(0.2);
  const { list } = view as unknown as { list: ScrollListView<BagItemIcon> };
  const names = list.items.map((_, i) => {
    const { data, nameLabel } = list.getCellComponent(i)!;
    return data!.isCurrent ? `[${nameLabel!.string}]` : nameLabel!.string;
  });
  return [names.join(' '), view.g('detail').opacity ? view.c('lb_name', GameLabel).string : ''];
}
const tapOn = (view: BagView, name: string) => {
  const label = view
    .root!.getComponentsInChildren(Label)
    .find(({ string, node }) => string === name && node.activeInHierarchy);
  tap(label!.node);
};

test('the best come first; what is used up gives its place to the next', () => {
  bag([1, 9], [2, 1], [3, 20], [4, 9], [5, 1]);
  const view = openView(BagView, { kind: BagItemType.ITEM });
  expect(look(view)).toEqual(['[物2] 物3 物1 物4', '物2']);
  tap(view['list'].getCellNode(3)!);
  expect(look(view)).toEqual(['物2 物3 物1 [物4]', '物4']);
  expect([view.indexOfCode(3), view.indexOfCode(5), view.currentTab()]).toEqual([1, -1, BagItemType.ITEM]);
  BagModule.Ins.removeItem({ code: 4, num: 9 });
  expect(look(view)).toEqual(['物2 物3 [物1]', '物1']);
  bag();
  expect(look(view)).toEqual(['', '']);
});

test('it opens with the gifts, tells of each other tab, and begins there anew', () => {
  const told: unknown[] = [];
  MainStateMgr.Ins.on(MainStateEventType.BagTabChanged, (_, [tab]: [BagItemType]) => void told.push(tab), told);
  bag([1, 9], [2, 1], [5, 1]);
  const view = openView(BagView);
  expect(look(view)).toEqual(['[物5]', '物5']);
  tapOn(view, '材料');
  tap(view['list'].getCellNode(1) ?? view.root!);
  look(view);
  tapOn(view, '材料');
  tapOn(view, '礼包');
  expect(look(view)).toEqual(['[物5]', '物5']);
  view.close();
  clock.advance(1);
  expect([told, view.currentTab()]).toEqual([[8, 1, 8], -1]);
});

describe('a feature brings the page for its things', () => {
  const runes = ['worn', 'free'].map((uuid, i) => {
    const rune = new ItemData();
    rune.init({ kind: 3, code: i + 1, num: 1, uuid });
    return rune;
  });
  const used: string[] = [];
  const sender = new EventDispatcher();
  const page: BagTabPage = {
    title: '符文',
    tabIcon: '',
    getItems: () => runes,
    compare: () => 0,
    canUse: ({ uuid }) => uuid === 'worn',
    useText: () => '拆卸',
    onUse: ({ uuid }) => used.push(uuid),
    marks: ({ uuid }) => ({ isWorn: uuid === 'worn' }),
    attrs: () => [[1, 123400]],
    wearer: ({ uuid }) => (uuid === 'worn' ? '青岚' : ''),
    forAll: { text: '分解', onClick: () => used.push('all') },
    watch: view => view.listen(sender, 1, () => view.showThing('free')),
  };
  const empty = bagPages.get(BagItemType.RUNE)!;
  afterEach(() => void bagPages.set(BagItemType.RUNE, empty));

  test('and the window shows what it says', () => {
    bagPages.set(BagItemType.RUNE, page);
    const view = openView(BagView, { kind: BagItemType.RUNE });
    const texts = () => ['lb_wearer', 'lb_desc', 'attrValue'].map(name => view.c(name, GameLabel).string);
    expect([look(view)[1], texts()]).toEqual(['物1', ['青岚穿戴中', '', '+1234']]);
    tap(view.g('btnUse'));
    tap(view.g('btnAll'));
    expect(used).toEqual(['worn', 'all']);
    sender.emit(1);
    expect([look(view)[1], texts()[0], view.g('btnUse').active]).toEqual(['物2', '', false]);
  });
});

test('it leaves nothing behind', () => {
  expect(troublesOf('BagView')).toEqual([]);
});
