import { beforeEach, expect, test } from 'vitest';
import type { Player } from '../../world/game/server/Player';
import { line } from '../../world/game/server/testing';
import { Treasures } from '../../world/game/treasure/ownTreasures';
import { clock } from '../engine/headless/drivers';
import { tap } from '../engine/headless/touch';
import { GearSlotKind, heroGear } from '../equip/heroGear';
import { HeroModule } from '../hero/HeroModule';
import { copyWith } from '../net/message/copyWith';
import { enterGame } from '../testing';
import type { ScrollListView } from '../ui/list/ScrollListView';
import type { NodeOwner } from '../ui/view/NodeOwner';
import { openView } from '../ui/view/testing';
import { UIMgr } from '../ui/view/UIMgr';
import { GameLabel } from '../ui/widgets/GameLabel';
import { GearHead } from './GearHead';
import type { ToyChoiceItem } from './ToyChoiceItem';
import { ToyDetailPopup } from './ToyDetailPopup';
import { ToyInfoPopup } from './ToyInfoPopup';
import { ToyModule } from './ToyModule';
import { ToyProxy } from './ToyProxy';
import { ToyStarUpPopup } from './ToyStarUpPopup';
import { ToyStarUpResultPopup } from './ToyStarUpResultPopup';

const [VASE, CROWN, GONG] = [90000101, 90000201, 90000301];

let player: Player;
let heroUuid: string;

const toys = () => ToyModule.Ins;
const place = () => heroGear.get(GearSlotKind.Toy)!.place!;
const isOpen = (view: typeof ToyDetailPopup | typeof ToyInfoPopup) => UIMgr.Ins.isOpen(view);
const toyOf = (code: number) => toys().allToys.find(toy => toy.code === code)!;
const buttonsOf = (view: NodeOwner) =>
  view.g('buttons').active ? view.g('buttons').children.flatMap(({ name, active }) => (active ? name : [])) : [];

function tapOn(view: NodeOwner, name: string): void {
  tap(view.g(name));
  clock.advance(1);
}

/** In the world and here. */
function own(...stacks: [code: number, num: number][]): void {
  for (const [code, num] of stacks) player.get(Treasures).add(code, num);
  ToyProxy.Ins.requestList();
}

beforeEach(() => {
  player = enterGame();
  heroUuid = HeroModule.Ins.heroOfKind(401)!.uuid;
});

test('a hero gets a treasure out of the list, the best first, and gives it back', () => {
  own([VASE, 2], [CROWN + 1, 1], [GONG, 1], [CROWN, 1]);
  place().choose(heroUuid);
  clock.advance(1);
  const { toys: list } = UIMgr.Ins.getView(ToyInfoPopup)! as unknown as { toys: ScrollListView<ToyChoiceItem> };
  expect(list.items.map(({ toyInfo }) => toyInfo.code)).toEqual([GONG, CROWN + 1, CROWN, VASE]);
  tap(list.getCellComponent(1)!.node);
  clock.advance(1);
  const details = UIMgr.Ins.getView(ToyDetailPopup)!;
  expect(buttonsOf(details)).toEqual(['btnWear']);
  tapOn(details, 'btnWear');
  expect([place().worn(heroUuid)?.code, isOpen(ToyDetailPopup), isOpen(ToyInfoPopup)]).toEqual([
    CROWN + 1,
    false,
    false,
  ]);
  place().showDetails(heroUuid);
  clock.advance(1);
  tapOn(details, 'btnWear');
  expect([place().worn(heroUuid), isOpen(ToyDetailPopup)]).toEqual([undefined, false]);
});

test('on a slow line the answer about one treasure leaves the window of another one open', () => {
  own([VASE, 1], [CROWN, 1]);
  line.delay = 2;
  const first = openView(ToyDetailPopup, { toyInfo: toyOf(VASE), targetHero: heroUuid });
  tap(first.g('btnWear'));
  first.close();
  clock.advance(1);
  const toyInfo = toyOf(CROWN);
  openView(ToyDetailPopup, { toyInfo, targetHero: heroUuid });
  clock.advance(3);
  expect([toys().getToyOfHero(heroUuid)?.code, isOpen(ToyDetailPopup)]).toEqual([VASE, true]);
});

test('the window of a treasure closes when that goes back to its stack', () => {
  player.get(Treasures).addForged(CROWN, [11]);
  own([CROWN, 1]);
  const toyInfo = toys().allToys.find(({ randomAttrs }) => randomAttrs?.length)!;
  openView(ToyDetailPopup, { toyInfo });
  ToyProxy.Ins.clearAttrs(toyInfo);
  clock.advance(1);
  expect([toyOf(CROWN).num, isOpen(ToyDetailPopup)]).toEqual([2, false]);
});

test.each<[rule: string, code: number, args: object, buttons: string[]]>([
  ['from the bag', VASE, { isShowUpStar: true }, ['btnUpStar', 'btnWear']],
  ['a good one can be reforged', CROWN, { isShowUpStar: true }, ['btnUpStar', 'btnReforge', 'btnWear']],
  ['at its last star', VASE + 4, { isShowUpStar: true }, ['btnWear']],
  ['chosen for something else', CROWN, { isShowUpStar: true, isShowSelfBtn: true }, ['btnSelf']],
  ['only to look at', CROWN, { isShowUpStar: true, viewOnly: true }, []],
])('what can be done with a treasure: %s', (_, code, args, buttons) => {
  own([code, 1]);
  expect(buttonsOf(openView(ToyDetailPopup, { toyInfo: toyOf(code), ...args }))).toEqual(buttons);
});

test('what only one hero gets shines when that hero wears it, and in the handbook', () => {
  own([CROWN, 1]);
  const color = (args: object) => {
    const view = openView(ToyDetailPopup, args);
    return view.g('exclusive').getComponentsInChildren(GameLabel)[0]!.node.color.toHex();
  };
  const colors = ['304', '401'].map(kind => {
    ToyProxy.Ins.wear(toyOf(CROWN), HeroModule.Ins.heroOfKind(Number(kind))!.uuid);
    const shown = color({ toyInfo: toyOf(CROWN) });
    ToyProxy.Ins.takeOff(toyOf(CROWN));
    return shown;
  });
  colors.push(color({ toyCode: CROWN, isHandBook: true }));
  const theirs = copyWith(toyOf(CROWN), { uuid: 'theirs', heroUuid: 'theirs' });
  colors.push(color({ toyInfo: theirs, heroCode: 41000401 }));
  expect(new Set(colors.slice(1)).size).toBe(1);
  expect(colors[0]).not.toBe(colors[1]);
});

test('a treasure gets star after star, and all windows go on with it, not with another one of its kind', () => {
  own([CROWN, 6], [CROWN + 1, 1]);
  ToyProxy.Ins.wear(toyOf(CROWN), heroUuid);
  const toyInfo = toys().getToyOfHero(heroUuid)!;
  const details = openView(ToyDetailPopup, { toyInfo, targetHero: heroUuid, isShowUpStar: true });
  tapOn(details, 'btnUpStar');
  const starUp = UIMgr.Ins.getView(ToyStarUpPopup)!;
  for (const stars of [2, 3]) {
    tapOn(starUp, 'starBtn');
    expect(UIMgr.Ins.isOpen(ToyStarUpResultPopup)).toBe(true);
    UIMgr.Ins.close(ToyStarUpResultPopup);
    clock.advance(1);
    expect([toys().getToyOfHero(heroUuid), details.c('thing', GearHead).icon.loader]).toMatchObject([
      { uuid: toyInfo.uuid, code: CROWN + stars - 1 },
      { code: CROWN + stars - 1 },
    ]);
  }
  expect(toyOf(CROWN).num).toBe(2);
  tapOn(starUp, 'starBtn'); // too few are left
  expect(toys().getToyOfHero(heroUuid)!.code).toBe(CROWN + 2);
});
