import { beforeEach, expect, test, vi } from 'vitest';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { drag, press, release, tap } from '../../engine/headless/touch';
import type { Hero } from '../../net/records/Hero';
import { refreshViews } from '../../ui/view/refreshViews';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { openView } from '../../ui/view/testing';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TabBar } from '../../ui/widgets/TabBar';
import { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';
import { sampleHeroes } from '../sampleHeroes';
import { fillTables, heroRecord } from '../testing';
import { HeroDetailTab } from './HeroDetailTab';
import { HeroDetailView } from './HeroDetailView';
import { tabsOf } from './heroTabs';
import '../../bag/index';
import '../../equip/panel/HeroEquipPanel';
import '../../net/entity/index';
import '../HeroEntity';

registerPrefabs(
  import.meta.glob(['../**/*.prefab.ts', '../../equip/**/*.prefab.ts', '../../ui/common/item/*.prefab.ts'], {
    eager: true,
  }),
);

const heroes = () => HeroModule.Ins;
const sample = (uuid: string) => heroes().getHero(uuid)!;
/** Of whom the server was asked to tell everything. */
let asked: unknown[];
/** The view below the tabs. */
let panel: string;

beforeEach(() => {
  asked = [];
  vi.spyOn(HeroProxy.Ins, 'fetchHeroes').mockImplementation(({ uuids }) => void asked.push(uuids));
  vi.spyOn(SubViewHost.prototype, 'open').mockImplementation((name: string) => void (panel = name));
  fillTables();
  sampleHeroes();
});

/** Who is shown, the tabs, and the view below them. */
const shownIn = (view: HeroDetailView) => [
  view.c('heroName', GameLabel).string + view.c('heroadd', GameLabel).string,
  view.c('tabbar', TabBar).data.map(({ text }) => text),
  view.c('title', GameLabel).string,
  panel,
];

test.each<[who: string, hero: Partial<Hero>, tabs: string]>([
  ['has stars to get', {}, '培养 装备 升星:HeroStarUpPanel 皮肤'],
  [
    'has all of them, but has cast little',
    { code: 41400401, transformLevel: 5 },
    '培养 装备 升星:HeroStarUpPanel 皮肤',
  ],
  ['has come to its potential', { code: 41400401, transformLevel: 6 }, '培养 装备 潜能:HeroPotentialPanel 皮肤'],
  ['is of too low a quality for one', { code: 41400301, transformLevel: 6 }, '培养 装备 潜能:HeroStarUpPanel 皮肤'],
  ['is void and free', { code: 41000801, transformLevel: 6 }, '培养 装备 皮肤'],
  ['is void and cast too little', { code: 41000801, boundHeroUuid: '401' }, '培养 装备 皮肤'],
  [
    "is void and shares its partner's potential",
    { code: 41000801, transformLevel: 6, boundHeroUuid: '401' },
    '培养 装备 潜能:HeroPotentialPanel 皮肤',
  ],
  ['is void, with a lesser partner', { code: 41000801, transformLevel: 6, boundHeroUuid: '304' }, '培养 装备 皮肤'],
])('tabs of a hero that %s', (_, hero, tabs) => {
  const shown = tabsOf(heroRecord('it', hero)).map(({ index, text, panel }) =>
    index === HeroDetailTab.UpStar ? `${text}:${panel}` : text,
  );
  expect(shown.join(' ')).toBe(tabs);
});

test('with its last star a hero goes on to its potential, while the player looks', () => {
  const hero = { ...sample('401'), code: 41260401 };
  heroes().addHero(hero);
  const view = openView(HeroDetailView, { hero, tab: HeroDetailTab.UpStar });
  expect(shownIn(view)).toEqual(['凌霄+5', ['培养', '装备', '升星', '皮肤'], '升 星', 'HeroStarUpPanel']);
  heroes().addHero({ ...hero, code: 41400401 });
  expect(shownIn(view)).toEqual(['凌霄+5', ['培养', '装备', '潜能', '皮肤'], '潜 能', 'HeroPotentialPanel']);
});

test('arrows page through the list that the window was opened with, past heroes that are gone', () => {
  const heroList = ['401', '409', '304', '802'].map(sample);
  const view = openView(HeroDetailView, { hero: sample('409'), heroList, tab: HeroDetailTab.UpStar });
  const arrows = () => ['prevBtn', 'nextBtn'].map(name => view.g(name).active);
  expect([arrows(), shownIn(view)[0]]).toEqual([[true, true], '九霞+3']);
  heroes().removeHero('304');
  tap(view.g('nextBtn'));
  expect([arrows(), ...shownIn(view)]).toEqual([
    [true, false],
    '虚白+3',
    ['培养', '装备', '皮肤'],
    '培 养',
    'HeroGradePanel',
  ]);
  tap(view.g('prevBtn'));
  heroes().removeHero('401');
  expect([arrows(), shownIn(view)[0]]).toEqual([[false, true], '九霞+3']);
});

test('after a reconnection the player is where they were on the tab', () => {
  openView(HeroDetailView, { hero: sample('409'), tab: HeroDetailTab.Equip });
  panel = '';
  refreshViews();
  expect(panel).toBe(''); // it isn't opened anew
});

test('a finger pages once, after more than 20 units', () => {
  const view = openView(HeroDetailView, { hero: sample('409') });
  const swipe = (...ways: number[]) => {
    const { x, y } = view.g('swipeArea').toWorld();
    press({ x, y: y + 20 });
    for (const way of ways) drag({ x: x + way, y: y + 20 });
    release();
    return shownIn(view)[0];
  };
  expect([swipe(20), swipe(-21, -200), swipe(21)]).toEqual(['九霞+3', '寒江+2', '九霞+3']);
});

test('the server is asked once for all about a hero outside the team', () => {
  const view = openView(HeroDetailView, { hero: sample('304'), heroList: ['304', '109'].map(sample) });
  for (const button of ['nextBtn', 'prevBtn', 'nextBtn']) tap(view.g(button));
  expect(asked).toEqual([['109']]);
});

test('a hero that can get a star opens on that tab', () => {
  expect(shownIn(openView(HeroDetailView, { hero: sample('304') }))[2]).toBe('培 养');
  vi.spyOn(HeroModule.Ins, 'canGrow').mockReturnValue(true);
  expect(shownIn(openView(HeroDetailView, { hero: sample('304') }))[2]).toBe('升 星');
});
