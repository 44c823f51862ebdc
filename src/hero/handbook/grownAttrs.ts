import { listOf } from '../../core/base/readJson';
import { AttrId } from '../../data/AttrId';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { HeroGradeTable } from '../growth/HeroGradeTable';
import type { HeroRow } from '../HeroTable';

type Attr = readonly [id: number, value: number];

/** Keys of what a grade adds to an attribute, in ten-thousandths, are so much above the attribute's own. */
const BONUS = 600;
const WHOLE = 10_000;

/** What a point of each adds to the fight power. */
const worth: Readonly<Record<number, number>> = { [AttrId.Atk]: 1, [AttrId.Life]: 0.21, [AttrId.Defence]: 0.76 };

/** What a hero has at that level and with all grades up to there. */
export function grownAttrs({ baseAttrs, attrGrowth }: HeroRow, level: number): Attr[] {
  const growth = new Map(listOf(attrGrowth));
  const grades = HeroGradeTable.store.getValues().toArray();
  const bonuses = grades.filter(grade => grade.level <= level).flatMap(({ attrs }) => listOf(attrs));
  return listOf(baseAttrs).map(([id, base]) => {
    const grown = base + (growth.get(id) ?? 0) * (level - 1);
    return [
      id,
      bonuses.reduce((value, [key, bonus]) => (key === id + BONUS ? value * (1 + bonus / WHOLE) : value), grown),
    ];
  });
}

export const powerOf = (attrs: readonly Attr[]): number =>
  Math.floor(
    attrs.reduce((power, [id, value]) => power + EntityConfigUtil.attrValue(id, value, 0) * (worth[id] ?? 0), 0),
  );
