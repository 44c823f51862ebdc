import { listOf } from '../../core/base/readJson';
import { EssenceGearTable, SpiritKindTable } from '../fishingTables';
import type { GearLevelRow } from './GearLevelRowItem';

/** What a jar has room for at that level, and at the next one. `unit` counts spirits. */
export function roomRows(level: number, unit: string): GearLevelRow[] {
  const row = EssenceGearTable.get(level);
  const next = EssenceGearTable.get(row?.nextLevel ?? 0);
  const nextSlots = listOf(next?.kindSlots);
  const rows: GearLevelRow[] = [{ index: 0, name: '当前', now: `${level}级`, next: next && `${next.level}级` }];
  listOf(row?.kindSlots).forEach(([kind, count], i) => {
    const name = SpiritKindTable.get(kind)?.name ?? '';
    rows.push({ index: i + 1, name, now: count + unit, next: next && (nextSlots[i]?.[1] ?? 0) + unit });
  });
  return rows;
}

/** The same, and what it does for the spirits in it. */
export function levelRows(level: number, unit: string): GearLevelRow[] {
  const rows = roomRows(level, unit);
  const row = EssenceGearTable.get(level);
  const next = EssenceGearTable.get(row?.nextLevel ?? 0);
  if (row?.jarLevelBonus) {
    rows.push({
      index: 0,
      name: '封魂罐内生物',
      now: bonusText(row.jarLevelBonus),
      next: next && bonusText(next.jarLevelBonus),
    });
  }
  return rows;
}

/** Of ten-thousandths. */
const bonusText = (bonus: number) => `全属性+${bonus / 100}%`;
