import { listOf } from '../../core/base/readJson';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { Fish } from '../../net/records/Fish';
import { EssenceGearTable, SpiritTable } from '../fishingTables';

type Attr = readonly [id: number, value: number];

/** Of a spirit that our tables know. */
export const kindOf = ({ code }: Fish): number => SpiritTable.get(code)?.kind ?? 0;

/** How many spirits of the kind a jar of that level holds. */
export const roomFor = (kind: number, level: number): number =>
  listOf(EssenceGearTable.get(level)?.kindSlots).find(([each]) => each === kind)?.[1] ?? 0;

/** The levels at which the places for a kind open, from the first place on. */
export function openingLevels(kind: number): number[] {
  const levels: number[] = [];
  for (const { level } of EssenceGearTable.store.getValues()) {
    while (levels.length < roomFor(kind, level)) levels.push(level);
  }
  return levels;
}

/** What spirits with these attributes give to a hero in a jar of that level. `tackleBonus` is in ten-thousandths. */
export function raisedInJar(attrs: readonly Attr[], level: number, tackleBonus: number): Attr[] {
  const { jarLevelBonus = 0 } = EssenceGearTable.get(level) ?? {};
  return EntityConfigUtil.scaleAttrs(attrs, (1 + jarLevelBonus / 10_000) * (1 + tackleBonus / 10_000));
}

export function attrsOf(attrs: Fish['attrs']): Attr[] {
  const list: Attr[] = [];
  attrs?.foreach((id, value) => list.push([id, Number(value)]));
  return list;
}
