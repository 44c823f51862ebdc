import { UnitAttrTable } from '../data/tables/UnitAttrTable';
import { HeroTable } from '../hero/HeroTable';
import type { BossRow } from './bossTables';

type Places = Pick<BossRow, 'pos1' | 'pos2' | 'pos3' | 'pos4' | 'pos5' | 'pos6'>;

/** As which hero a unit is seen; 0 for none. */
export const heroOfUnit = (unit = 0): number => HeroTable.get(UnitAttrTable.get(unit)?.heroCode ?? 0)?.code ?? 0;

/** Who stands for a row: the first of its monsters that the client knows. */
export function bossHero(row: Places | undefined): number {
  const units = row ? [row.pos1, row.pos2, row.pos3, row.pos4, row.pos5, row.pos6] : [];
  return units.map(unit => heroOfUnit(unit?.[0])).find(Boolean) ?? 0;
}
