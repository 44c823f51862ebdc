import { beforeEach, expect, test, vi } from 'vitest';
import { Logger } from '../core/log/Logger';
import type { Hero } from '../net/records/Hero';
import { HeroModule } from './HeroModule';
import { HeroModuleEventType } from './HeroModuleEventType';
import { fillTables, heroRecord as hero } from './testing';

beforeEach(fillTables);

const { HeroesChanged, PositionsChanged, RosterChanged } = HeroModuleEventType;

/** What is announced when these records come. */
function changes(...heroes: Hero[]): string[] {
  const events: string[] = [];
  for (const type of [HeroesChanged, PositionsChanged, RosterChanged]) {
    HeroModule.Ins.on(type, () => events.push(HeroModuleEventType[type]), events);
  }
  HeroModule.Ins.addHeroes(heroes);
  return events;
}

test.each<[name: string, records: Hero[], team: string, free: number, events: string[]]>([
  ['moves', [hero('a', { pos: 4 })], '-,b,-,a,-', 1, ['PositionsChanged', 'HeroesChanged']],
  ['leaves', [hero('a')], '-,b,-,-,-', 1, ['PositionsChanged', 'HeroesChanged']],
  ['stays', [hero('a', { pos: 1, level: 2 })], 'a,b,-,-,-', 3, ['PositionsChanged', 'HeroesChanged']],
  ['changes places with another', [hero('a', { pos: 2 }), hero('b', { pos: 1 })], 'b,a,-,-,-', 3, ['PositionsChanged', 'PositionsChanged', 'HeroesChanged']], // biome-ignore format: one row for each case
  ['is pushed out', [hero('c', { pos: 1 }), hero('a')], 'c,b,-,-,-', 3, ['PositionsChanged', 'RosterChanged', 'PositionsChanged', 'HeroesChanged']], // biome-ignore format: one row for each case
  ['comes to nobody', [], 'a,b,-,-,-', 3, []],
])('a placed hero %s', (_, records, team, free, events) => {
  const heroes = HeroModule.Ins;
  heroes.addHeroes([hero('a', { pos: 1 }), hero('b', { pos: 2 })]);
  const seen = changes(...records);
  const places = heroes.posArray.map(uuid => uuid ?? '-').join();
  expect([places, heroes.firstFreePos, seen]).toEqual([team, free, events]);
});

test('a hero that goes leaves its kind to another one, and its partner free', () => {
  const heroes = HeroModule.Ins;
  heroes.addHeroes([
    hero('old'),
    hero('new', { code: 41040401, pos: 1, boundHeroUuid: 'void' }),
    hero('void', { code: 41000801, boundHeroUuid: 'new' }),
  ]);
  expect([heroes.heroOfKind(401)?.uuid, heroes.boundMap.get('void')]).toEqual(['new', 'new']);
  heroes.removeHero('new');
  expect([heroes.heroOfKind(401)?.uuid, [...heroes.boundMap], heroes.placedCount]).toEqual(['old', [], 0]);
  heroes.removeHero('old');
  expect([heroes.hasKind(401), heroes.lockCheck('old').tip]).toEqual([false, '该灵将不存在']);
});

test('a converted hero stands for its new kind only', () => {
  const heroes = HeroModule.Ins;
  heroes.addHeroes([hero('a'), hero('b')]);
  heroes.addHero(hero('b', { code: 41000409 }));
  expect([...heroes.kindToUuid]).toEqual([
    [401, 'a'],
    [409, 'b'],
  ]);
});

test('a void hero changes its partner, in whatever order the records come', () => {
  const heroes = HeroModule.Ins;
  const bound = (uuid: string, to = '') => hero(uuid, { boundHeroUuid: to });
  heroes.addHeroes([bound('void', 'a'), bound('a', 'void'), bound('b')]);
  heroes.addHeroes([bound('void', 'b'), bound('b', 'void'), bound('a')]);
  expect(Object.fromEntries(heroes.boundMap)).toEqual({ void: 'b', b: 'void' });
});

test('a hero that the tables lack is left out, and the others come', () => {
  const error = vi.spyOn(Logger, 'error').mockImplementation(() => {});
  HeroModule.Ins.addHeroes([hero('a'), hero('newer', { code: 41009999 }), hero('b')]);
  expect([HeroModule.Ins.heroes.map(({ uuid }) => uuid), error.mock.calls.length]).toEqual([['a', 'b'], 1]);
});

test('the whole list also tells who is gone', () => {
  const heroes = HeroModule.Ins;
  heroes.onHeroList({ heroes: [hero('spent', { pos: 1 }), hero('a', { pos: 2 })] });
  heroes.onHeroList({ heroes: [hero('a', { pos: 2 }), hero('b')] });
  expect([heroes.heroes.map(({ uuid }) => uuid), heroes.posArray[0]]).toEqual([['a', 'b'], undefined]);
});
