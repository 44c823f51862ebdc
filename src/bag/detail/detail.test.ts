/*
 * Opens the detail window and the two notes on a made-up item and checks what they show, what a
 * tap sends and where it leads. `makeItem` writes the item's row and the bag, so each case states
 * only the fields that matter to it. Toasts and the requests to use or compose are replaced by
 * entries in `log`, a plain text for a toast and a pair for a request. Most windows are opened
 * directly with `openView`; tests in which the item opens its own window call `startUI` first.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import '../index';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { JumpMgr } from '../../core/open/JumpMgr';
import type { OpenCheck } from '../../core/open/openRules';
import { toast } from '../../core/open/toast';
import { EntityWayTable } from '../../core/tables/EntityWayTable';
import { TimeMgr } from '../../core/time/TimeMgr';
import { LackTipType } from '../../data/LackTipType';
import { CurrencyTable } from '../../data/tables/CurrencyTable';
import { GetWayTable } from '../../data/tables/GetWayTable';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { IconClickType } from '../../net/entity/IconClickType';
import { openView, startUI, troublesOf } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { BagModule } from '../BagModule';
import { BagProxy } from '../BagProxy';
import { fillItemTable } from '../item/fillItemTable';
import { ItemData } from '../item/ItemData';
import { ItemTable } from '../item/ItemTable';
import { ItemTypeTable } from '../item/ItemTypeTable';
import { ShopEntry } from '../shop/ShopEntry';
import { ItemDetailPopup } from './ItemDetailPopup';
import { ItemChestTipPopup, ItemTipPopup } from './ItemTipPopup';

// The prefabs have to be known before a window can be opened by its name.
registerPrefabs(import.meta.glob(['./*.prefab.ts', '../../ui/common/item/StarBar.prefab.ts'], { eager: true }));

/**
 * Makes the text of a table: four empty lines, then one line for each array with tabs between the
 * cells, so the data begins in the fifth line.
 */
const file = (...lines: unknown[][]) => ['', '', '', '', ...lines.map(cells => cells.join('\t'))].join('\r\n');

/**
 * The fields of one row, as `fillItemTable` takes them.
 */
type Fields = Parameters<typeof fillItemTable>[0][number];

const CODE = 1001;
/** An item whose row says so, with that many in the bag. */
function makeItem(fields: Fields = {}, num = 0, expireAt = 0): ItemData {
  // The given fields win over the defaults, a plain item that is used directly. 1002 and 1003 get
  // rows because `PACK` contains them.
  fillItemTable({ [CODE]: { kind: 2, useMode: 1, ...fields }, 1002: {}, 1003: {} });
  BagModule.Ins.setAll([{ code: CODE, num, expireAt }]);
  const item = new ItemData();
  // The 5 is the amount this entity stands for, say in a price. How many the player has comes from
  // the bag, so the two can differ, and the shop test relies on that.
  item.init({ kind: 3, code: CODE, num: 5, uuid: `${CODE}_${expireAt}` });
  return item;
}

const PACK = '[[3,1002,5],[3,1003,1]]';
let log: unknown[];
beforeEach(() => {
  log = [];
  vi.spyOn(toast, 'show').mockImplementation(text => void log.push(text));
  vi.spyOn(BagProxy.Ins, 'useProp').mockImplementation(msg => void log.push(['use', msg]));
  vi.spyOn(BagProxy.Ins, 'compose').mockImplementation(msg => void log.push(['compose', msg]));
  ItemTypeTable.parse(file([2, '道具'], [9, '自选礼包']));
  GetWayTable.parse(file([1, '', '挂机冒险', 2701]));
  // No item has a way at first. A test that needs one parses a table of its own.
  EntityWayTable.parse(file());
});

const isShown = (popup: ItemDetailPopup | ItemTipPopup, name: string) => popup.g(name).active;
/**
 * A hidden label counts as empty, whatever text it still holds.
 */
const textOf = (popup: ItemDetailPopup | ItemTipPopup, name: string) =>
  isShown(popup, name) ? popup.c(name, GameLabel).string : '';

// An `amount` of undefined means that the stepper is hidden. Of 35 pieces at 10 each, 3 can be
// made, while 9 are too few and bring a toast. Pieces without a `need` count one for one, so 9
// make 9.
test.each<[name: string, fields: Fields, num: number, amount: number | undefined, sent: unknown]>([
  ['one at a time', {}, 25, undefined, ['use', { code: CODE, num: 1 }]],
  ['all of them', { amountMode: 1 }, 25, 25, ['use', { code: CODE, num: 25 }]],
  ['as many as the player says', { amountMode: 2 }, 25, 1, ['use', { code: CODE, num: 1 }]],
  [
    'pieces make something',
    { amountMode: 1, useMode: 2, effect: '{"need":10}' },
    35,
    3,
    ['compose', { code: CODE, num: 3 }],
  ],
  ['too few pieces', { amountMode: 1, useMode: 2, effect: '{"need":10}' }, 9, undefined, '所需碎片不足'],
  ['one piece each', { amountMode: 1, useMode: 2 }, 9, 9, ['compose', { code: CODE, num: 9 }]],
])('an item is used: %s', (_, fields, num, amount, sent) => {
  const popup = openView(ItemDetailPopup, { data: makeItem(fields, num) });
  expect(popup.gp_oper.node.active ? popup.gp_oper.num : undefined).toBe(amount);
  tap(popup.g('useBtn'));
  expect(log).toEqual([sent]);
  // A text in `sent` is a refusal, and only then does the window stay open.
  expect(popup.isOpen).toBe(typeof sent === 'string');
});

test('out of a pack the player takes what they have chosen', () => {
  const popup = openView(ItemDetailPopup, { data: makeItem({ kind: 9, effect: PACK }, 3) });
  const [first, second] = popup.contents.content!.node.children;
  tap(popup.g('useBtn'));
  // `splice` empties the log as it reads it, so the next check sees just what came later.
  expect([log.splice(0), popup.isOpen]).toEqual([['请先选择一个奖励'], true]);
  tap(first!);
  // The second tap moves the choice from 1002 to 1003, and only 1003 is sent.
  tap(second!);
  tap(popup.g('useBtn'));
  expect(log).toEqual([['use', { code: CODE, num: 1, id: 1003 }]]);
  // The next time nothing is chosen yet.
  const again = openView(ItemDetailPopup, { data: makeItem({ kind: 9, effect: PACK }, 3) });
  tap(again.g('useBtn'));
  // `onOpen` empties the list; otherwise `showContents` would find 1003 still selected and keep
  // it.
  expect(log.at(-1)).toBe('请先选择一个奖励');
});

// The effect of a skin or a conversion isn't a list of things, so nothing may be listed for them.
// The sealed pack has the same contents as the first one and still shows none.
test.each<[name: string, fields: Fields, contents: number]>([
  ['a pack', { effect: PACK }, 2],
  ['a sealed one', { kind: 41, effect: PACK }, 0],
  ['what pieces make', { useMode: 2, effect: '{"need":2,"pool":[[3,1002,1]]}' }, 1],
  ['a skin', { effect: '[12,1001]' }, 0],
  ['a conversion', { kind: 55, effect: '[77,[5]]' }, 0],
])('what is in it is listed: %s', (_, fields, contents) => {
  const popup = openView(ItemDetailPopup, { data: makeItem(fields, 1) });
  expect([popup.contents.items.length, popup.contents.node.active]).toEqual([contents, contents > 0]);
});

test('what can not be used yet says why, and offers nothing', () => {
  const closed = { allow: false, ext: { tip: '主角达到30级解锁' } } as OpenCheck;
  vi.spyOn(FunctionOpenMgr.Ins, 'checkOpen').mockReturnValue(closed);
  // The item would otherwise have all three parts: a direct use, an amount and two things inside.
  const popup = openView(ItemDetailPopup, { data: makeItem({ effect: PACK, amountMode: 1 }, 5) });
  const parts = ['useBtn', 'gp_oper', 'contents'].map(part => isShown(popup, part));
  // The tip speaks of unlocking, but the window speaks of using: the end of the sentence is
  // exchanged.
  expect([textOf(popup, 'lb_lock'), parts]).toEqual(['主角达到30级可使用', [false, false, false]]);
});

test.each([
  [36 * 3600, '有效期：2天'],
  [5 * 3600, '有效期：今天'],
  [0, ''],
])('an item that expires in %i seconds says: %s', (seconds, text) => {
  // Zero stays zero and means that the item doesn't expire; other values are counted from the
  // server's time.
  const expireAt = seconds && TimeMgr.Ins.serverTime() + seconds;
  const popup = openView(ItemDetailPopup, { data: makeItem({}, 1, expireAt) });
  expect([textOf(popup, 'lb_dt'), textOf(popup, 'lb_kind'), textOf(popup, 'lb_num')]).toEqual([
    text,
    '道具',
    '数量：1',
  ]);
});

test('a way to get more leads there and closes the window', () => {
  const jumpTo = vi.spyOn(JumpMgr.Ins, 'jumpTo').mockReturnValue(true);
  // The item's row names way 1, and the row of that way holds its title and the target 2701.
  EntityWayTable.parse(file([3, CODE, '[1]']));
  const popup = openView(ItemDetailPopup, { data: makeItem() });
  expect(isShown(popup, 'gp_ways')).toBe(false);
  // Measured before the first tap, because unfolding the ways moves the button.
  const { center, top } = popup.g('waysBtn').worldRect();
  for (let i = 0; i < 2; i++) tap({ x: center.x, y: top - 2 }); // still on it when it has moved up; it folds nothing in again
  clock.advance(0.1);
  // Two taps in a row count as one here: the ways are still open.
  expect([isShown(popup, 'gp_ways'), textOf(popup, 'lb_way')]).toEqual([true, '挂机冒险']);
  tap(popup.g('way'));
  expect([jumpTo.mock.calls, popup.isOpen]).toEqual([[[2701]], false]);
});

test('an item that is used elsewhere leads there', () => {
  const jumpTo = vi.spyOn(JumpMgr.Ins, 'jumpTo').mockReturnValue(true);
  // A number and the name of a view both have to arrive unchanged.
  for (const jumpTarget of [2601, 'RuneView']) {
    tap(openView(ItemDetailPopup, { data: makeItem({ useMode: 4, jumpTarget }, 1) }).g('useBtn'));
    clock.advance(1);
  }
  expect(jumpTo.mock.calls).toEqual([[2601], ['RuneView']]);
});

test('a stone that converts asks what it shall convert', () => {
  const open = vi.spyOn(UIMgr.Ins, 'open');
  const data = makeItem({ kind: 55, effect: '[77,[5]]' }, 1);
  tap(openView(ItemDetailPopup, { data }).g('useBtn'));
  clock.advance(0.1);
  // The window for the choice gets the item itself, and nothing is sent before the player has
  // decided.
  expect([open.mock.lastCall, log]).toEqual([['ItemConvertPopup', ViewLayerType.Window, data], []]);
});

test('a skin that the player has is not unlocked again', () => {
  vi.spyOn(BagModule.Ins, 'hasSkinOf').mockReturnValue(true);
  tap(openView(ItemDetailPopup, { data: makeItem({ effect: '[12,1001]' }, 1) }).g('useBtn'));
  clock.advance(0.1);
  // The toast is the only entry, so no request went out.
  expect(log).toEqual(['已拥有该时装']);
});

// ---------------------------------------------------------------- what an item does where it is shown

test('a shortage is told, or shows at once where there is more', () => {
  startUI();
  const item = makeItem();
  item.showLack();
  // Without an argument the shortage is just a toast; with `Panel` the detail window opens with
  // its ways unfolded.
  expect(log).toEqual(['物1001不足']);
  item.showLack(LackTipType.Panel);
  clock.advance(1);
  const popup = UIMgr.Ins.getView(ItemDetailPopup)!;
  // The table has no way for this item, so the single row says that there is none.
  expect([isShown(popup, 'gp_ways'), textOf(popup, 'lb_way')]).toEqual([true, '暂无获取途径']);
});

test('asked without an icon, an item tells everything about itself', () => {
  const ui = startUI();
  makeItem().showTip();
  expect([ui.isOpen(ItemDetailPopup), ui.isOpen(ItemTipPopup)]).toEqual([true, false]);
});

test('a tap on an icon opens the note for the thing, above the icon', () => {
  const ui = startUI();
  const place = { x: 100, y: 300, width: 110, height: 110 };
  makeItem({ kind: 9, effect: PACK }).showTip(IconClickType.Detial, place);
  clock.advance(1);
  const chest = ui.getView(ItemChestTipPopup)!;
  const { center, y } = chest.g('gp_main').worldRect();
  // The icon's x is 100, but the note stands in the middle of the 720 wide screen. Its lower edge
  // at 365 is above the icon's y of 300.
  expect([Math.round(center.x), Math.round(y), chest.contents.items.length]).toEqual([360, 365, 2]);
  ui.close(ItemChestTipPopup);
  makeItem({ effect: '[13,77]' }).showTip(IconClickType.Detial, place);
  clock.advance(1);
  const tip = ui.getView(ItemTipPopup)!;
  // The preview isn't really opened, so the note stays in front for the last tap.
  const open = vi.spyOn(ui, 'open').mockReturnValue(undefined);
  expect([ui.isOpen(ItemChestTipPopup), tip.contents.node.active]).toEqual([false, false]);
  tap(tip.g('previewBtn'));
  expect(open).toHaveBeenCalledWith('HeroSkinAttrPopup', expect.anything(), { skinCode: 77 });
  // This spot is beside the note, so the tap reaches the mask and closes it.
  tap({ x: 360, y: 60 });
  clock.advance(1);
  expect(tip.isOpen).toBe(false);
});

test('a shop offers as many as are missing, and at least one', () => {
  const offer = vi.spyOn(ShopEntry.Ins, 'openGoods').mockImplementation(() => {});
  // Without a shop entry nothing is offered, hence two calls for three items.
  makeItem({ shopItemId: 0 }, 2).quickBuy();
  // Five are wanted and two are there, so 3 are offered. With seven there the difference is -2,
  // and the offer is 1.
  makeItem({ shopItemId: 55 }, 2).quickBuy();
  makeItem({ shopItemId: 55 }, 7).quickBuy();
  expect(offer.mock.calls).toEqual([
    [55, 3],
    [55, 1],
  ]);
});

test.each(['ItemDetailPopup', 'ItemTipPopup', 'ItemChestTipPopup'])('%s leaves nothing behind', name => {
  ItemTable.parse('');
  CurrencyTable.parse(file([2, 1, 0, 4, 'exp', '经验']));
  expect(troublesOf(name)).toEqual([]);
});
