import type { HeroClass } from '../../data/HeroClass';
import type { Hero } from '../../net/records/Hero';
import { HeroModule } from '../HeroModule';
import { HeroTable } from '../HeroTable';

// Bound to another hero, a void one has that one's class.

type ClassOf = Pick<Hero, 'code'> & Partial<Pick<Hero, 'boundHeroUuid' | 'heroClass'>>;

/** Under which a list finds the hero. `Common` is in none. */
export function filterClassOf({ code, boundHeroUuid = '' }: ClassOf): HeroClass {
  const { bindType = 0, heroClass = 0 } = HeroTable.get(code) ?? {};
  const partner = bindType ? HeroModule.Ins.getHero(boundHeroUuid) : undefined;
  return partner ? (HeroTable.get(partner.code)?.heroClass ?? 0) : heroClass;
}

/** What the hero's own windows show. The record knows it, also of heroes whose partner is somebody else's. */
export const shownClassOf = (hero: ClassOf): HeroClass => hero.heroClass || filterClassOf(hero);
