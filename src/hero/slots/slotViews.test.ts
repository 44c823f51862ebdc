import { beforeEach, expect, test, vi } from 'vitest';
import { Bag } from '../../../world/game/bag/bag';
import { HeroSlots } from '../../../world/game/hero/heroSlots';
import { PlayerRole } from '../../../world/game/player/role';
import type { Player } from '../../../world/game/server/Player';
import { give } from '../../../world/game/things';
import { BagModule } from '../../bag/BagModule';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { hearToasts } from '../../core/open/testing';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Hero } from '../../net/records/Hero';
import { enterGame } from '../../testing';
import { CommonTipsDialog } from '../../ui/common/dialog/CommonTipsDialog';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { HeroModelTable } from '../HeroModelTable';
import { HeroModule } from '../HeroModule';
import { heroModelPath } from '../heroModelPath';
import type { HeroSlotCell } from './HeroSlotCell';
import { HeroSlotModule } from './HeroSlotModule';
import { HeroSlotInfo } from './HeroSlotMsg';
import { HeroSlotPickView } from './HeroSlotPickView';
import { HeroSlotView } from './HeroSlotView';

const SOUL_JADE = 30000291;

let player: Player;
let window: HeroSlotView;
let told: string[];
const hero = (kind: number) => HeroModule.Ins.heroOfKind(kind)!;
const isOpen = (name: string) => UIMgr.Ins.isOpen(name);
const cells = () => window.c('slots', ScrollListView<HeroSlotCell>);

function tapSlot(index: number): void {
  tap(cells().getCellNode(index)!);
  clock.advance(1);
}

function confirm(): void {
  tap(UIMgr.Ins.getView(CommonTipsDialog)!.g('confirmBtn'));
  clock.advance(1);
}

/** What a slot says: its text, or its price. */
const shown = (index: number) => {
  const { label, cost, costNum } = cells().getCellComponent(index)!;
  return cost.active ? costNum.string : label.string;
};

beforeEach(() => {
  player = enterGame();
  told = hearToasts();
  window = openView(HeroSlotView);
});

test('the best heroes stand there in the skins that they wear', () => {
  const best = HeroModule.Ins.getHero(HeroSlotModule.Ins.info.topHeroes[0]!)!;
  const look = [...HeroModelTable.store.getValues()].find(
    ({ spine }) => !window['topModels'][0]!.model.includes(spine),
  )!;
  HeroModule.Ins.addHeroes([ProtoCodec.create(Hero, { ...best, dermaCode: look.code })]);
  expect(window['topModels'][0]!.model).toBe(heroModelPath(look.spine));
});

test('a new hero gets into a slot, grows to the level of the fifth best, and leaves again', () => {
  expect([0, 1, 2, 3, 7].map(shown)).toEqual(['可放入', '可放入', '10', '未解锁', '未解锁']);
  expect(window.c('topLevel4', GameLabel).string).toBe('Lv.5');
  tapSlot(1);
  const picker = UIMgr.Ins.getView(HeroSlotPickView)!;
  tap(picker.c('heroes', ScrollListView).getCellNode(0)!);
  clock.advance(1);
  expect([isOpen('HeroSlotPickView'), isOpen('HeroSlotLevelPopup'), hero(801).level, shown(1)]).toEqual([
    false,
    true,
    5,
    '无相',
  ]);
  UIMgr.Ins.close('HeroSlotLevelPopup');
  clock.advance(1);
  tapSlot(1);
  confirm();
  expect([hero(801).level, shown(1)]).toEqual([1, '可放入']);
});

test('only heroes at level 1 get in; the others are listed behind them', () => {
  const onSelect = vi.fn();
  const infos = [401, 801, 109].map(kind => ({ uuid: hero(kind).uuid, gray: kind !== 801 }));
  const picker = openView(HeroSlotPickView, { infos, onSelect });
  const list = picker.c('heroes', ScrollListView);
  expect(list.items.map(item => (item as { uuid: string }).uuid)).toEqual([801, 401, 109].map(kind => hero(kind).uuid));
  tap(list.getCellNode(1)!);
  expect([onSelect.mock.calls.length, told.length, isOpen('HeroSlotPickView')]).toEqual([0, 1, true]);
  tap(list.getCellNode(0)!);
  expect(onSelect).toHaveBeenCalledExactlyOnceWith([hero(801).uuid]);
});

test.each([
  ['jade', 10, 1680, [3, 0, 1680, '解锁成功']],
  ['ingots, for want of jade', 9, 1680, [3, 9, 1480, '解锁成功']],
  ['nothing, for want of both', 9, 199, [2, 9, 199, '道具不足']],
])('the next slot costs %s', (_, jade, ingots, after) => {
  give(player, [[3, SOUL_JADE, jade]]);
  player.get(PlayerRole).currencies[0] = ingots;
  BagModule.Ins.setAll(player.get(Bag).items);
  RoleCounterStore.Ins.setCounter(CurrencyType.Diamond, ingots);
  tapSlot(2);
  confirm();
  const { slotCount } = HeroSlotModule.Ins.info;
  const left = [BagModule.Ins.itemCount(SOUL_JADE), RoleCounterStore.Ins.getCounter(CurrencyType.Diamond)];
  expect([slotCount, ...left, ...told]).toEqual(after);
});

test('before the server has told of the slots there is nothing to buy', () => {
  HeroSlotModule.Ins.setInfo(undefined);
  clock.advance(1);
  expect(shown(0)).toBe('');
  tapSlot(0);
  expect([isOpen('CommonTipsDialog'), told]).toEqual([false, []]);
});

test('whoever sets the level of the others stays', () => {
  const { uuid } = hero(401);
  const { info } = player.get(HeroSlots);
  HeroSlotModule.Ins.setInfo(ProtoCodec.create(HeroSlotInfo, { ...info, slots: JSON.stringify([[1, uuid]]) }));
  clock.advance(1);
  tapSlot(0);
  expect([isOpen('CommonTipsDialog'), told.length]).toEqual([false, 1]);
});
