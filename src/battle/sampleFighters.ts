import { AttrId } from '../data/AttrId';
import { EntityKind } from './BattleViewEnum';
import type { Fighter } from './world/Fighter';

/** Every kit of the tables: what a hero of each class can do, and what monsters can. */
export const kits: Readonly<Record<string, readonly number[]>> = {
  warrior: [10, 11, 12, 13],
  tank: [100, 101, 102, 103],
  assassin: [1100, 1101, 1102, 1103],
  fireMage: [3010, 3011, 3012, 3013],
  frostMage: [8020, 8021, 8022, 8023],
  healer: [2060, 2061, 2062, 2063],
  archer: [1090, 1091, 1092, 1093],
  poisoner: [9010, 9011, 9012, 9013],
  bloodDrinker: [9020, 9021, 9022, 9023],
  stomper: [9030, 9031, 9032, 9033],
  howler: [9040, 9041, 9042, 9043],
  disarmer: [9050, 9051, 9052, 9053],
  boss: [9060, 9061, 9062, 9063, 9064],
};
const usualAttrs = {
  [AttrId.Atk]: 1000,
  [AttrId.Defence]: 400,
  [AttrId.Speed]: 110,
};

interface Wish extends Partial<Omit<Fighter, 'attrs'>> {
  attrs?: Partial<Record<AttrId, number>>;
}

/** `fighter(2003, { life: 100, skills: kits.tank })` stands third among the defenders. */
export function fighter(entityId: number, { attrs, ...wish }: Wish = {}): Fighter {
  const { life = 4000, lifeMax = Math.max(life, 4000) } = wish;
  return {
    entityId,
    entityKind: EntityKind.HERO,
    code: 0,
    roleId: 0,
    life,
    lifeMax,
    anger: 50,
    angerMax: 100,
    skills: [],
    ...wish,
    attrs: JSON.stringify({ ...usualAttrs, ...attrs }),
  };
}
