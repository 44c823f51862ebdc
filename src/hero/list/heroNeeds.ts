import type { Hero } from '../../net/records/Hero';
import { canGrow } from '../growth/heroGrowth';
import { HeroTable } from '../HeroTable';
import { SoulCastModule } from '../soul/SoulCastModule';

/** Red dot of a hero in lists: it can awaken or get a star, a talent waits for it, or it is void and free to bind. */
export const hasHeroDot = (hero: Hero): boolean =>
  canGrow(hero) || SoulCastModule.Ins.hasPendingTalent(hero.uuid) || canBind(hero);

const canBind = ({ code, boundHeroUuid }: Hero) => Boolean(HeroTable.get(code)?.bindType) && !boundHeroUuid;
