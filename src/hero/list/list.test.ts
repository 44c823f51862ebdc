import { beforeEach, expect, test, vi } from 'vitest';
import { BagModule } from '../../bag/BagModule';
import { BagProxy } from '../../bag/BagProxy';
import { HeroClass } from '../../data/HeroClass';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import type { Hero } from '../../net/records/Hero';
import { enterGame } from '../../testing';
import { ClassTabs } from '../../ui/common/tab/ClassTabs';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { heroRecord } from '../testing';
import type { HeroListCell } from './HeroListCell';
import { HeroListView } from './HeroListView';
import { sortedHeroes } from './heroOrder';

test('the team comes first, in its order; then quality, stars or level, and the code decide', () => {
  enterGame();
  const hero = (uuid: string, code: number, fields: Partial<Hero> = {}) => heroRecord(uuid, { code, ...fields });
  const heroes = [
    hero('blue', 41000001, { level: 99, starLevel: 40 }),
    hero('level', 41000401, { level: 50 }),
    hero('code', 41000304),
    hero('code+', 41000301),
    hero('stars', 41000409, { starLevel: 4 }),
    hero('second', 41000001, { pos: 2 }),
    hero('first', 41000010, { pos: 1 }),
  ];
  const order = (rules?: Parameters<typeof sortedHeroes>[1]) => sortedHeroes(heroes, rules).map(({ uuid }) => uuid);
  expect(order()).toEqual(['first', 'second', 'stars', 'level', 'code+', 'code', 'blue']);
  expect(order({ first: ({ uuid }) => uuid === 'blue' })[0]).toBe('blue');
  expect(order({ by: ['level', 'starLevel'], posOf: ({ uuid }) => (uuid === 'code' ? 3 : 0) })).toEqual([
    'code',
    'level',
    'stars',
    'code+',
    'first',
    'blue',
    'second',
  ]);
});

let view: HeroListView;
beforeEach(() => {
  enterGame();
  view = openView(HeroListView);
});

const list = () => view.c('heroes', ScrollListView<HeroListCell>);
const names = () =>
  list()
    .cells.toSorted((a, b) => a.index - b.index)
    .map(({ index }) => list().getCellComponent(index)!)
    .map(({ nameLabel, countLabel }) => nameLabel.string + (countLabel.node.active ? countLabel.string : ''));

test('whom the player can compose stands before the heroes, who lacks fragments behind them', () => {
  BagModule.Ins.setItems([{ code: 30800409, num: 49 }]);
  clock.advance(1);
  expect(names()).toEqual(['墨刃碎片20/20', '紫霄', '凌霄', '寒江', '白芷', '无相', '青蝉', '九霞碎片49/50']);
  const classes = view.c('classes', ClassTabs);
  classes.select(HeroClass.Support);
  clock.advance(1);
  expect(names()).toEqual(['白芷', '九霞碎片49/50']);
});

test('a tap composes the hero and presents it; a tap on a hero pages through all of them', () => {
  const compose = vi.spyOn(BagProxy.Ins, 'compose');
  const open = vi.spyOn(UIMgr.Ins, 'open');
  tap(list().getCellNode(0)!);
  expect(compose.mock.calls).toEqual([[{ code: 30800110, num: 1 }, [{ noPopup: true }]]]);
  expect(open.mock.calls.map(([name, , args]) => [name, args])).toEqual([['ObtainPopup', { code: 41000110 }]]);
  UIMgr.Ins.close('ObtainPopup');
  clock.advance(1);
  expect(names()).toEqual(['紫霄', '凌霄', '寒江', '白芷', '无相', '青蝉', '墨刃']);
  view.c('classes', ClassTabs).select(HeroClass.Assassin);
  clock.advance(1);
  tap(list().getCellNode(0)!);
  const [name, , args] = open.mock.lastCall as unknown as [string, number, { hero: Hero; heroList: Hero[] }];
  expect([name, args.hero.code, args.heroList.length]).toEqual(['HeroDetailView', 41000110, 7]);
});

test('with too few fragments nothing is sent', () => {
  BagModule.Ins.setItems([{ code: 30800110, num: 19 }]);
  clock.advance(1);
  const compose = vi.spyOn(BagProxy.Ins, 'compose');
  tap(list().getCellNode(6)!);
  expect([names()[6], compose.mock.calls]).toEqual(['墨刃碎片19/20', []]);
});
