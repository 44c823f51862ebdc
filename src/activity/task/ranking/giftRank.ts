import type { Thing } from '../../../bag/item/ItemTable';
import { readJson } from '../../../core/base/readJson';
import { EntityType } from '../../../data/EntityType';
import { HeroModule } from '../../../hero/HeroModule';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { RankEntry } from '../../../net/records/RankEntry';

/** The first thing of the first row is the gift. */
export type GiftRankConfig = readonly (readonly Thing[])[];

export interface HeroGift {
  /** The hero's code. */
  id: number;
  num: number;
}

export interface RankedHero {
  heroId: number;
  /** From 1; each has a place of their own. */
  rankNo: number;
  /** Gifts that the hero has had. */
  num: number;
}

/** All heroes: first those who have had gifts, then the others by name. */
export function rankHeroes(ranks: readonly RankEntry[]): RankedHero[] {
  const gifted = ranks
    .toSorted((a, b) => a.rank - b.rank)
    .map(({ key, additionInfo }) => {
      return { heroId: readJson<number>(additionInfo, 'A hero in the ranking') ?? 0, num: Number(key) };
    });
  const known = new Set(gifted.map(({ heroId }) => heroId));
  const others = HeroModule.Ins.getBookList()
    .filter(({ code }) => !known.has(code))
    .map(({ code }) => ({ heroId: code, num: 0, name: EntityFactory.Ins.createByType(EntityType.Hero, code)!.name }))
    .sort((a, b) => a.name.localeCompare(b.name));
  return [...gifted, ...others].map(({ heroId, num }, i) => ({ heroId, num, rankNo: i + 1 }));
}
