import { EntityType } from '../data/EntityType';
import type { Hero } from '../net/records/Hero';
import { type HeroRow, HeroTable } from './HeroTable';

/** Of a hero that the tables don't know. */
const nobody: HeroRow = {
  code: 0,
  heroKind: 0,
  race: 0,
  heroClass: 0,
  initStar: 0,
  initLevel: 0,
  baseAttrs: [],
  attrGrowth: [],
  skill0: 0,
  skillUnlockGrades: [],
  skill1: 0,
  skill2: 0,
  skill3: 0,
  skill4: 0,
  angerMax: 0,
  auxFlag: 0,
  tier: 0,
  quality: 0,
  rarity: 0,
  bookScore: 0,
  fragment: [],
  modelId: 0,
  bindType: 0,
  name: '',
};

/** A hero in the lists where heroes are chosen: one that somebody has, or only its code. */
export class HeroValue {
  readonly kind = EntityType.Hero;
  readonly num = 1;
  readonly uuid: string;
  readonly config: HeroRow;

  constructor(readonly data?: Partial<Hero>) {
    this.uuid = data?.uuid ?? '';
    this.config = HeroTable.get(data?.code ?? 0) ?? nobody;
  }

  get code(): number {
    return this.config.code;
  }
}
