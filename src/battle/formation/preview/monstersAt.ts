import { UnitAttrTable } from '../../../data/tables/UnitAttrTable';
import { gradeForLevel } from '../../../hero/growth/heroRules';

/**
 * By position: lists that begin with a unit of `UnitAttrTable`, as tables have them. Those that the tables don't know
 * leave their position empty.
 */
export const monstersAt = (monsters: readonly (readonly number[] | undefined)[]) =>
  monsters.flatMap((list, i) => {
    const unit = UnitAttrTable.get(list?.[0] ?? 0);
    if (!unit) return [];
    const { heroCode: code, level } = unit;
    return [{ code, level, sectionLevel: gradeForLevel(level), pos: i + 1 }];
  });
