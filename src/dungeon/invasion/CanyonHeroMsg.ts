import { type Decoded, list, map, message, one, text, u32 } from '../../net/message/message';
import { ask, push, query, serverModule } from '../../net/message/serverModule';
import { heroCopy } from '../../net/records/heroCopy';
import { VehicleInfo } from '../../net/records/Vehicle';
import type { HeroChangeType } from './CanyonEnum';

/** A hero as it fights in the run, with what it wears there. */
export const CanyonHero = message({
  ...heroCopy,
  bookInfo: one(8, VehicleInfo),
});
export interface CanyonHero extends Decoded<typeof CanyonHero> {}

/** Only those that have changed. */
const heroes = list(2, CanyonHero);

/** Server module 72: the heroes of a run. */
export const CanyonHeroMsg = serverModule(72, {
  getHeroes: query(2, {}, { heroes }),
  /** The line-up of a new run. */
  heroesPush: push(4, { heroes: list(1, CanyonHero) }),
  heroesNotice: push(5, {}),
  /** Heroes by their places, from 1. */
  setFormation: ask(6, { formation: map(1, u32, text) }, { heroes }),
  /** Onto a free place. */
  placeHero: ask(8, { uuid: text(1) }, { heroes }),
  changeHero: ask(
    10,
    {
      /** Who leaves, and who comes or an empty text. */
      uuids: list(1, text),
      kind: u32<HeroChangeType>(2),
    },
    { heroes },
  ),
});
