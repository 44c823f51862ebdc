import type { HeroClass } from '../../data/HeroClass';
import type { Hero } from '../../net/records/Hero';
import { HeroTable } from '../HeroTable';

interface HeroOrder {
  /** These come before all others. */
  first?(hero: Hero): boolean;
  /** Where the hero stands in the team that the list is about; 0 stands outside. By default in the main team. */
  posOf?(hero: Hero): number;
  /** Of one quality, these come first, and each class stands together. */
  classes?: readonly HeroClass[];
  /** What decides between heroes of one quality. Team editors ask for the level first. */
  by?: readonly ('starLevel' | 'level')[];
}

/** As lists show them: those in the team in the order of their positions, then the best ones. */
export function sortedHeroes(
  heroes: readonly Hero[],
  { first = () => false, posOf = ({ pos }) => pos, classes, by = ['starLevel', 'level'] }: HeroOrder = {},
): Hero[] {
  // Each hero is asked once, and not at every comparison.
  const ranked = heroes.map(hero => {
    const { quality = 0, heroClass = 0 } = HeroTable.get(hero.code) ?? {};
    const [best = 'starLevel', next = 'level'] = by;
    const pos = posOf(hero) || Number.POSITIVE_INFINITY;
    const group = classes ? [classes.includes(heroClass) ? 0 : 1, heroClass] : [];
    return { hero, rank: [first(hero) ? 0 : 1, pos, -quality, ...group, -hero[best], -hero[next], hero.code] };
  });
  return ranked.sort((a, b) => compare(a.rank, b.rank)).map(({ hero }) => hero);
}

/** The first number that differs decides. */
function compare(a: readonly number[], b: readonly number[]): number {
  const place = a.findIndex((value, i) => value !== b[i]);
  return place < 0 ? 0 : a[place]! < b[place]! ? -1 : 1;
}
