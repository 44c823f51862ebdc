/*
 * Drives the line-up popups by taps, as a player would, and compares what they show with
 * LineupModule and with the modules that hold the main team's gear. Before each test the game is
 * entered with the veteran state, and `heroes` and `told` are filled from it. Views are read only
 * after the clock has moved on, because a tap or an opening needs engine time to take effect.
 */
import { beforeEach, expect, test } from 'vitest';
import { veteran } from '../../../../world/states/veteran';
import { hearToasts } from '../../../core/open/testing';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import type { Node } from '../../../engine/Node';
import type { EquipSlotItem } from '../../../equip/panel/EquipSlotItem';
import { RuneModule } from '../../../equip/rune/RuneModule';
import type { RuneShowItem } from '../../../equip/rune/RuneShowItem';
import { HeroDetailTab } from '../../../hero/detail/HeroDetailTab';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroModuleEventType } from '../../../hero/HeroModuleEventType';
import { enterGame } from '../../../testing';
import type { ToyChoiceItem } from '../../../treasure/ToyChoiceItem';
import { ToyModule } from '../../../treasure/ToyModule';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { SubViewHost } from '../../../ui/view/SubViewHost';
import { openView } from '../../../ui/view/testing';
import { UIMgr } from '../../../ui/view/UIMgr';
import type { View } from '../../../ui/view/View';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { TabBar } from '../../../ui/widgets/TabBar';
import type { TeamPosItem } from '../board/TeamPosItem';
import { LineupHeroPopup } from './LineupHeroPopup';
import { LineupModule } from './LineupModule';
import { LineupResonancePopup } from './LineupResonancePopup';
import { LineupRunePopup } from './LineupRunePopup';

const teamId = 1;
const VASE = 90000101;
/** Of the main team, in its order. */
let heroes: string[];
let told: string[];

const opened = (name: string) => UIMgr.Ins.getView(name) as View<unknown>;
/**
 * Without the step of the clock the next line could look at a view before the tap has had its
 * effect.
 */
const tapOn = (node: Node) => {
  tap(node);
  clock.advance(1);
};

beforeEach(() => {
  enterGame(veteran);
  heroes = HeroModule.Ins.placedHeroes().map(({ uuid }) => uuid);
  told = hearToasts();
});

test('a hero of a line-up gets another treasure there, and keeps its own', () => {
  const [hero = ''] = heroes;
  const own = ToyModule.Ins.getToyOfHero(hero)!;
  const popup = openView(LineupHeroPopup, { teamId, mainUuid: hero, tab: HeroDetailTab.Equip });
  clock.advance(1);
  expect(popup.c('tabbar', TabBar).data.map(({ text }) => text)).toEqual(['培养', '装备', '符文']);
  const panel = popup.c('host', SubViewHost).getCurrent() as View<unknown>;
  const tapPlace = () => tapOn(panel.c('places', LayoutListView<EquipSlotItem>).itemComponentAt(0)!.node);
  tapPlace();
  tapOn(opened('ToyDetailPopup').g('btnWear'));
  // The button in the details took the treasure off in the line-up only: the slot is empty, while
  // ToyModule still has it on the hero.
  expect([LineupModule.Ins.toyOfSlot(teamId, hero), ToyModule.Ins.getToyOfHero(hero)]).toEqual(['', own]);

  // The place is empty now, so the same tap opens the list to choose from and not the details.
  tapPlace();
  const list = opened('LineupToyPickPopup').c('toys', ScrollListView<ToyChoiceItem>);
  const toys = list.items.map(item => item!.toyInfo);
  // The hero's own treasure is offered although the main team wears it, because free counts look
  // at what this line-up uses. The vases form one entry with 8 free.
  expect([toys.find(({ code }) => code === VASE)!.num, toys.some(({ uuid }) => uuid === own.uuid)]).toEqual([8, true]);
  tapOn(list.getCellNode(0)!);
  tapOn(opened('ToyDetailPopup').g('btnWear'));
  // Picking the first entry fills the slot and also closes the list.
  expect([LineupModule.Ins.toyOfSlot(teamId, hero), UIMgr.Ins.isOpen('LineupToyPickPopup')]).toEqual([
    toys[0]!.uuid,
    false,
  ]);
  expect(ToyModule.Ins.getToyOfHero(hero)).toEqual(own);
});

test('runes of one kind are one choice, and those in the line-up count no more', () => {
  const [hero = '', other = ''] = heroes;
  const open = (heroUuid: string) => {
    const list = openView(LineupRunePopup, { teamId, heroUuid, pos: 1 }).c('runes', ScrollListView<RuneShowItem>);
    clock.advance(1);
    return list;
  };
  // Gives the button text and the count of the first and the third row. The worn rune's row has no
  // count, so its text ends in a space.
  const rows = (list: ScrollListView<RuneShowItem>) =>
    [0, 2].map(i => `${list.getCellComponent(i)!.useBtn.string} ${list.getCellComponent(i)!.numLabel.string}`);
  const worn = () => RuneModule.Ins.allRunes.filter(({ heroUuid }) => heroUuid);
  const before = worn();
  // The first row is the rune worn in place 1 and can be taken off; the third can replace it, with
  // 6 to spare.
  expect(rows(open(hero))).toEqual(['拆 卸 ', '替 换 拥有：6']);
  tapOn(open(hero).getCellComponent(2)!.useBtn.node);
  // One of the 6 is now in the first hero's slot, so the other hero is offered 5.
  expect([UIMgr.Ins.isOpen('LineupRunePopup'), rows(open(other))]).toEqual([false, ['拆 卸 ', '替 换 拥有：5']]);
  tapOn(open(hero).getCellComponent(0)!.useBtn.node);
  // With the place empty no row stands for a worn rune, so the first one offers to put a rune on.
  expect(rows(open(hero))[0]).toBe('穿 戴 拥有：7');
  // Runes worn in the main team are the same as before, since the line-up keeps its own record.
  expect(worn()).toEqual(before);
});

test('the player chooses whose levels a hero has in a line-up, and the last one stays there', () => {
  const wishes: unknown[] = [];
  const { MapHero, SwapHero, TakeOffHero } = HeroModuleEventType;
  // Notes each event with its uuids, so that the last check covers their order and arguments, and
  // also shows that none was sent for a refused wish.
  for (const type of [MapHero, SwapHero, TakeOffHero]) {
    HeroModule.Ins.on(type, (_, uuids: string[]) => void wishes.push([type, ...uuids]), wishes);
  }
  const [first = '', second = ''] = heroes;
  // A hero without a place in the main team, which the line-up starts from.
  const guest = HeroModule.Ins.heroes.find(({ pos }) => !pos)!.uuid;
  const choose = (view: LineupResonancePopup, uuid: string) => {
    clock.advance(1);
    const list = view.c('heroes', ScrollListView<TeamPosItem>);
    const uuids = list.items.map(item => item!.hero.uuid!);
    // A hero that is not offered is not tapped, so the helper can also be used just to read the
    // list.
    if (uuids.includes(uuid)) tapOn(list.getCellNode(uuids.indexOf(uuid))!);
    return uuids;
  };
  const joining = openView(LineupResonancePopup, { teamId, rightUuid: guest });
  tapOn(joining.g('leftBtn'));
  // Confirming before a choice gives only the toast. The list then holds nobody from the line-up,
  // and the guest itself is chosen, which makes the later wish name the guest twice.
  expect([told, choose(joining, guest).some(uuid => heroes.includes(uuid))]).toEqual([['请先选择共鸣的灵将'], false]);
  tapOn(joining.g('leftBtn'));

  const placed = { teamId, leftUuid: first, chooseItemInitUuid: first };
  const swapping = openView(LineupResonancePopup, placed);
  choose(swapping, second);
  expect(swapping.c('tip', GameLabel).string).toBe('凌霄将与寒江进行交换');
  // A swap is sent only after the dialog has been confirmed.
  tapOn(swapping.g('rightBtn'));
  tapOn(opened('CommonTipsDialog').g('confirmBtn'));
  // One slot is left, so taking off the first hero is refused with a toast: no TakeOffHero is
  // among the wishes, though the popup closes.
  LineupModule.Ins.changeTeam(teamId, slots => slots.slice(0, 1));
  tapOn(openView(LineupResonancePopup, placed).g('leftBtn'));
  expect([wishes, told.at(-1), UIMgr.Ins.isOpen(LineupResonancePopup)]).toEqual([
    [
      [MapHero, guest, guest],
      [SwapHero, first, first, second],
    ],
    '至少保留一名灵将',
    false,
  ]);
});
