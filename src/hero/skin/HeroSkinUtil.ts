import { derived } from '../../core/tables/derived';
import { HeroTable } from '../HeroTable';
import { type HeroSkinRow, HeroSkinTable } from './HeroSkinTable';

const skinsByKind = derived(HeroSkinTable, rows => {
  const kinds = new Map<number, HeroSkinRow[]>();
  for (const row of rows.getValues()) {
    if (row.isShow) kinds.set(row.heroKind, [...(kinds.get(row.heroKind) ?? []), row]);
  }
  for (const skins of kinds.values()) skins.sort((a, b) => a.code - b.code);
  return kinds;
});

/** The skins that there are for a hero, in the order of their codes. */
export const HeroSkinUtil = {
  skinsOfKind: (heroKind: number): readonly HeroSkinRow[] => skinsByKind().get(heroKind) ?? [],
  skinsOfHero: (heroCode: number): readonly HeroSkinRow[] =>
    HeroSkinUtil.skinsOfKind(HeroTable.get(heroCode)?.heroKind ?? 0),
};
