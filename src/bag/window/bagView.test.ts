import { beforeEach, expect, test, vi } from 'vitest';
import { filled } from '../../../world/tables/filled';
import '../index';
import { CrossDuelModule } from '../../arena/duel/CrossDuelModule';
import { toast } from '../../core/open/toast';
import { ConfigTable } from '../../core/tables/ConfigTable';
import { fill } from '../../core/tables/testing';
import { EntityType } from '../../data/EntityType';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { Label } from '../../engine/components/Label';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { RuneModule } from '../../equip/rune/RuneModule';
import { RuneProxy } from '../../equip/rune/RuneProxy';
import { RuneType } from '../../equip/rune/RuneType';
import { RuneTable } from '../../equip/rune/runeTables';
import { HeroModelTable } from '../../hero/HeroModelTable';
import { HeroModule } from '../../hero/HeroModule';
import { HeroTable } from '../../hero/HeroTable';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { ItemEntity } from '../../net/entity/ItemEntity';
import { standIn } from '../../net/entity/testing';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Hero } from '../../net/records/Hero';
import { Rune } from '../../net/records/Rune';
import { MagicModule } from '../../treasure/magic/MagicModule';
import { ToyModule } from '../../treasure/ToyModule';
import type { ScrollListView } from '../../ui/list/ScrollListView';
import { MainStateEventType } from '../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { openView, troublesOf } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { BagItemType } from '../BagItemType';
import { BagModule } from '../BagModule';
import { fillItemTable } from '../item/fillItemTable';
import { ItemData } from '../item/ItemData';
import type { BagItemIcon } from './BagItemIcon';
import type { BagTabPage } from './BagTabPage';
import { BagView } from './BagView';
import { bagPages } from './bagPages';
import { MagicBagPage, RuneBagPage, TreasureBagPage } from './gearPages';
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

const WEAPON_PACK = { kind: 8, useMode: 1, effect: '[[11,7,1]]' };
test.each<[count: number, limit: number | undefined, fields: Fields]>([
  [198, 2, WEAPON_PACK],
  [201, 0, WEAPON_PACK],
  [195, undefined, WEAPON_PACK],
  [198, undefined, { kind: 51, useMode: 2, effect: '{"need":5,"pool":[[11,7,1]]}' }], // five pieces make one weapon
])('with %i of 200 divine weapons, of five packs of them only so many can be opened: %s', (count, limit, fields) => {
  ConfigTable.parse(['', '', '', '', 'magicBagCap\t200\t\t0'].join('\r\n'));
  vi.spyOn(MagicModule.Ins, 'weapons', 'get').mockReturnValue(Array(count));
  const open = vi.spyOn(UIMgr.Ins, 'open').mockReturnValue(undefined);
  const itemInfo = makeItem(fields, 5);
  GiftBagPage.onUse!(itemInfo);
  expect(open.mock.calls[0]![2]).toEqual({ itemInfo, limit });
});

beforeEach(() => void filled(ConfigTable));

test('the only material with a button pays for the contest, while that takes place', () => {
  const tips = vi.spyOn(toast, 'show').mockImplementation(() => {});
  const open = vi.spyOn(UIMgr.Ins, 'open').mockReturnValue(undefined);
  const ticket = makeItem({ kind: 3 }, 5);
  expect(MaterialBagPage.canUse!(ticket)).toBe(false);
  vi.spyOn(CrossDuelModule.Ins, 'ticket', 'get').mockReturnValue(ticket);
  MaterialBagPage.onUse!(ticket);
  expect([MaterialBagPage.canUse!(ticket), tips.mock.calls.length, open.mock.calls.length]).toEqual([true, 1, 0]);
  CrossDuelModule.Ins.inWar = true;
  MaterialBagPage.onUse!(ticket);
  expect(open.mock.calls[0]![2]).toEqual({ itemInfo: ticket, onConfirm: expect.any(Function) });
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

test('the best come first; what is shown stays so, and when it is used up the next one is', () => {
  bag([1, 9], [2, 1], [3, 20], [4, 9], [5, 1]);
  const view = openView(BagView, { kind: BagItemType.ITEM });
  expect(look(view)).toEqual(['[物2] 物3 物1 物4', '物2']);
  tap(view['list'].getCellNode(3)!);
  expect(look(view)).toEqual(['物2 物3 物1 [物4]', '物4']);
  expect([view.indexOfCode(3), view.indexOfCode(5), view.currentTab()]).toEqual([1, -1, BagItemType.ITEM]);
  BagModule.Ins.addItem({ code: 4, num: 30 });
  expect(look(view)).toEqual(['物2 [物4] 物3 物1', '物4']);
  BagModule.Ins.removeItem({ code: 4, num: 39 });
  expect(look(view)).toEqual(['物2 [物3] 物1', '物3']);
  BagModule.Ins.removeItem({ code: 2, num: 1 });
  expect(look(view)).toEqual(['[物3] 物1', '物3']);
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

// ---------------------------------------------------------------- what heroes wear

/** Columns of the tables of treasures, weapons and runes. */
let rows: Record<number, object>;
class Gear extends ItemEntity {
  override get config() {
    return this.found(rows[this.code]);
  }
}
for (const kind of [EntityType.Toy, EntityType.Magic, EntityType.Rune]) standIn(EntityFactory, kind, Gear);

const gear = (code: number, fields: object = {}) => ({ uuid: `${code}`, code, num: 1, heroUuid: '', ...fields });
const worn = { heroUuid: 'hero' };

type Kind = 'treasures' | 'weapons' | 'runes';

/** From now on these are all that the player has. */
function own(name: Kind, all: readonly unknown[]): void {
  if (name === 'runes') vi.spyOn(RuneModule.Ins, 'allRunes', 'get').mockReturnValue(all as never);
  else if (name === 'weapons') vi.spyOn(MagicModule.Ins, name, 'get').mockReturnValue(all as never);
  else vi.spyOn(ToyModule.Ins, 'allToys', 'get').mockReturnValue(all as never);
}

test.each<[name: Kind, page: BagTabPage, rows: object[], records: object[], order: number[]]>([
  [
    'treasures',
    TreasureBagPage,
    [{ quality: 5, stars: 2 }, { quality: 5, stars: 2 }, { quality: 5, stars: 4 }, { quality: 6 }, { quality: 1 }],
    [gear(1), gear(0), gear(2), gear(3), gear(4, worn)],
    [4, 3, 2, 1, 0],
  ],
  [
    'weapons',
    MagicBagPage,
    [{ quality: 5 }, { quality: 5 }, { quality: 5 }, { quality: 5 }, { quality: 6 }, { quality: 1 }],
    [gear(1), gear(0), gear(2, { level: 9 }), gear(3, { star: 1, level: 2 }), gear(4), gear(5, worn)],
    [5, 4, 3, 2, 0, 1],
  ],
  [
    'runes',
    RuneBagPage,
    [{ level: 2, kind: 1 }, { level: 2, kind: 3 }, { level: 6 }, { level: 6 }],
    [gear(3, worn), gear(0), gear(1), gear(2)],
    [2, 1, 0, 3],
  ],
])('%s stand in an order of their own, without those that the tables lack', (name, page, table, records, order) => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  rows = table.map(row => ({ quality: 0, stars: 0, kind: 0, level: 0, ...row }));
  const all = [gear(99), ...records.map(record => ({ star: 0, level: 0, ...record }))];
  own(name, all);
  const things = page.getItems();
  expect([...things].sort((a, b) => page.compare(a, b)).map(({ code }) => code)).toEqual(order);
  expect(warn).toHaveBeenCalledOnce();
});

test.each<[name: string, row: object, record: object, text: string | undefined]>([
  ['a worn one', { level: 1 }, worn, '拆卸'],
  ['a common one', { level: 5, groupFlag: 1 }, {}, undefined],
  ['one of the top level', { level: 6, groupFlag: 1 }, {}, '分解'],
  ['one of the top level from elsewhere', { level: 6, groupFlag: 0 }, {}, undefined],
  ['a marked one', { level: 1, markText: '[1]' }, {}, '分解'],
])('what can be done with a rune: %s', (_, row, record, text) => {
  rows = { 1: { markText: '', ...row } };
  own('runes', [ProtoCodec.create(Rune, gear(1, record))]);
  const [rune] = RuneBagPage.getItems();
  expect(RuneBagPage.canUse!(rune!) ? RuneBagPage.useText!(rune!) : undefined).toBe(text);
});

test('what was put on or taken off since the bag was drawn is used as it is now', () => {
  rows = { 1: { level: 6, groupFlag: 1, markText: '' } };
  const [before, now] = [gear(1), gear(1, worn)].map(record => ProtoCodec.create(Rune, record));
  const takeOffRune = vi.spyOn(RuneProxy.Ins, 'takeOff').mockReturnValue();
  const open = vi.spyOn(UIMgr.Ins, 'open').mockReturnValue(undefined);
  for (const name of ['treasures', 'runes'] as const) own(name, [before]);
  const [[treasure], [rune]] = [TreasureBagPage.getItems(), RuneBagPage.getItems()];
  for (const name of ['treasures', 'runes'] as const) own(name, [now]);
  TreasureBagPage.onUse!(treasure!);
  RuneBagPage.onUse!(rune!);
  expect(open.mock.calls.map(([name, , args]) => [name, args])).toEqual([
    ['ToyDetailPopup', { toyInfo: now, isShowUpStar: true }],
  ]);
  expect([RuneBagPage.useText!(rune!), takeOffRune.mock.calls]).toEqual([
    '拆卸',
    [[{ uuid: '1', heroUuid: 'hero', pos: 0 }]],
  ]);
});

test('the window tells who wears a rune, and follows what happens to it', () => {
  filled(HeroTable);
  filled(HeroModelTable);
  HeroModule.Ins.addHero(ProtoCodec.create(Hero, { uuid: worn.heroUuid, code: 41000401 }));
  rows = { 1: { name: '火', level: 6, groupFlag: 1 }, 2: { name: '水', level: 1, markText: '' } };
  const runes = [gear(1), gear(2, { ...worn, extraAttrs: { 501: 250 } })].map(rune => ProtoCodec.create(Rune, rune));
  own('runes', runes);
  fill(RuneTable, [2, 0, 1, '[[1,123400]]']);
  const takeOff = vi.spyOn(RuneProxy.Ins, 'takeOff').mockReturnValue();
  const view = openView(BagView, { kind: BagItemType.RUNE });
  const open = vi.spyOn(UIMgr.Ins, 'open').mockReturnValue(undefined);
  const tips = vi.spyOn(toast, 'show').mockReturnValue();
  const seen = () => [look(view)[1], view.c('lb_wearer', GameLabel).string];
  expect(seen()).toEqual(['火', '']);
  tap(view.g('btnUse'));
  tap(view['list'].getCellNode(1)!);
  expect(seen()).toEqual(['水', '凌霄穿戴中']);
  const attrs = view
    .g('attrs')
    .getComponentsInChildren(Label)
    .map(({ string }) => string);
  expect(attrs.filter(string => string.startsWith('+'))).toEqual(['+1234', '+2.5%']);
  tap(view.g('btnUse'));
  expect(takeOff.mock.calls).toEqual([[{ uuid: '2', heroUuid: 'hero', pos: 0 }]]);

  Object.assign(rows[1]!, { level: 4 });
  tap(view.g('btnAll'));
  Object.assign(rows[1]!, { level: 3 });
  tap(view.g('btnAll'));
  expect(tips.mock.calls).toEqual([['暂无可分解符文']]);
  expect(open.mock.calls.map(([name]) => name)).toEqual(['RuneReSolveView', 'RuneAllReSolveView']);

  runes[1]!.heroUuid = '';
  RuneModule.Ins.emit(RuneType.TakeOff, null);
  expect(seen()).toEqual(['水', '']);
});

test('it leaves nothing behind', () => {
  expect(troublesOf('BagView')).toEqual([]);
});
