import type { ItemData } from '../../bag/item/ItemData';
import { ItemTable } from '../../bag/item/ItemTable';
import { EntityType } from '../../data/EntityType';
import type { HeroClass } from '../../data/HeroClass';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { Hero } from '../../net/records/Hero';
import { HeroModule } from '../HeroModule';
import { HeroTable } from '../HeroTable';
import { filterClassOf } from '../model/heroClass';

/** One of the player's heroes, or fragments of one that they don't have yet. */
export type HeroEntry = { hero: Hero; fragment?: undefined } | { hero?: undefined; fragment: ItemData };

export const canCompose = ({ hasNum, need }: ItemData): boolean => hasNum >= need;

/** First whom the player can compose, then the heroes in their order, then what is still too little. */
export function heroEntries(heroes: readonly Hero[], shows: (heroClass: HeroClass) => boolean): HeroEntry[] {
  const isListed = (heroClass: HeroClass) => heroClass !== 0 && shows(heroClass);
  const fragments = missingHeroes().filter(item => isListed(HeroTable.get(composedHero(item))?.heroClass ?? 0));
  const toEntry = (fragment: ItemData) => ({ fragment });
  return [
    ...fragments.filter(canCompose).map(toEntry),
    ...heroes.filter(hero => isListed(filterClassOf(hero))).map(hero => ({ hero })),
    ...fragments.filter(item => !canCompose(item)).map(toEntry),
  ];
}

/** The best ones first. */
function missingHeroes(): ItemData[] {
  const heroes = HeroModule.Ins;
  const items: ItemData[] = [];
  for (const [code, kind] of heroes.fragmentToKind) {
    if (heroes.hasKind(kind) || !ItemTable.get(code)) continue;
    const item = EntityFactory.Ins.createByType(EntityType.Item, code) as ItemData;
    if (item.hasNum) items.push(item);
  }
  return items.sort((a, b) => b.quality - a.quality || a.code - b.code);
}

const composedHero = ({ contents }: ItemData): number => contents[0]?.[1] ?? 0;
