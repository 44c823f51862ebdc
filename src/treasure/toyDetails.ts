import { listOf } from '../core/base/readJson';
import { ResPath } from '../core/res/ResPath';
import { SkillTable } from '../data/tables/SkillTable';
import { EntityConfigUtil } from '../net/entity/EntityConfigUtil';
import type { ToyRecord } from '../net/records/ToyRecord';
import type { AttrRow } from '../ui/common/attr/HeroAttrItemComponent';
import type { GearAttrRow } from './GearAttrItem';
import { gearAttrRows } from './gearAttrRows';
import { attrLine } from './randomAttr';
import { breakRow, skillOf, soulLevelRow } from './toyRules';
import type { ToyRow } from './toyTables';

// What windows tell of a treasure, as rows for `attrSection`.

/** Of what not everybody gets: whether the wearer does. */
const ACTIVE = '#f2e07d';
const IDLE = '#898989';

export const baseRows = ({ baseAttrs }: ToyRow): AttrRow[] => gearAttrRows(listOf(baseAttrs));

export const extraRows = ({ extraAttrs }: ToyRow): AttrRow[] =>
  listOf(extraAttrs).map(([nameText, value]) => ({ nameText, valueText: `+${value}`, showIcon: false }));

export const exclusiveRows = ({ exclusiveAttrs }: ToyRow, isActive: boolean): AttrRow[] => {
  const color = isActive ? ACTIVE : IDLE;
  return gearAttrRows(listOf(exclusiveAttrs)).map(row => ({ ...row, nameColor: color, valueColor: color }));
};

/** By slot. */
export function randomRows({ randomAttrs }: ToyRecord): AttrRow[] {
  const slots = randomAttrs?.getKeys().toArray() ?? [];
  return slots.sort((a, b) => a - b).map(slot => attrLine(randomAttrs!.getByKey(slot)));
}

/** Of its soul level and its last breakthrough together. */
export function soulRows(toy: ToyRecord): AttrRow[] {
  if (toy.level <= 1) return [];
  const rows = [soulLevelRow(toy), toy.stars ? breakRow(toy) : undefined];
  const attrs = EntityConfigUtil.mergeAttrs(...rows.map(row => listOf(row?.attrs)));
  return gearAttrRows(attrs.filter(([, value]) => value > 0));
}

export function skillRows(toy: Pick<ToyRecord, 'code' | 'stars'>, isActive: boolean): GearAttrRow[] {
  const skill = SkillTable.get(skillOf(toy) ?? 0);
  if (!skill) return [];
  const { name: nameText, desc, icon } = skill;
  return [{ nameText, desc, iconSrc: ResPath.iconPath(icon), nameColor: isActive ? ACTIVE : IDLE }];
}
