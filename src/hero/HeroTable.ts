import { json, num, text, unread } from '../core/tables/columns';
import { defineTable, type RowOf } from '../core/tables/defineTable';

type Attrs = readonly (readonly [id: number, value: number])[];

export const HeroTable = defineTable('HeroTable', {
  /** A hero has one for each star it can begin with. */
  code: num,
  /** All codes of one hero share it. */
  heroKind: num,
  /** `HeroRace` */
  race: num,
  /** `HeroClass` */
  heroClass: num,
  initStar: num,
  /** At which its attributes are shown. */
  initLevel: num,
  /** At level 1. */
  baseAttrs: json<Attrs>(),
  /** For each level. */
  attrGrowth: json<Attrs>(),
  /** The columns of the skills are named in `skillFields`. */
  skill0: num,
  /** 品阶 at which each skill unlocks. */
  skillUnlockGrades: json<number[]>(),
  skill1: num,
  skill2: num,
  skill3: num,
  skill4: num,
  spare15: unread(),
  /** In battle. */
  angerMax: num,
  auxFlag: num,
  spare18: unread(),
  tier: num,
  quality: num,
  /** 4 to 6 have a badge. */
  rarity: num,
  /** Star experience for activating the code in the handbook. */
  bookScore: num,
  /** Its own items: kind, code and number. */
  fragment: json<(readonly [kind: number, code: number, num: number])[]>(),
  /** In `HeroModelTable`. */
  modelId: num,
  /** Not 0: its class and growth follow the hero that it is void-bound to. */
  bindType: num,
  name: text,
});
export type HeroRow = RowOf<typeof HeroTable>;
