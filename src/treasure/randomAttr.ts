import { QualityColor } from '../data/Quality';
import { EntityConfigUtil } from '../net/entity/EntityConfigUtil';
import type { ToyAttrEntry } from '../net/records/ToyRecord';
import type { AttrRow } from '../ui/common/attr/HeroAttrItemComponent';
import { attrCeiling, LAST_GRADE } from './toyRules';
import { ToyExtTable } from './toyTables';

const WHITE = '#ffffff';
const LAST_COLOR = '#f5ff56';

/** A random attribute as players read it. */
export interface ShownAttr {
  /** `AttrDisplay` */
  attrId: number;
  name: string;
  /** 0 for an attribute that the tables don't know. */
  grade: number;
  color: string;
  value: string;
  /** The most that it can come to. */
  ceiling: string;
  /** From 0 to 1, how near it has come to that. */
  fullness: number;
}

export function shownAttr({ entryId, attrValue }: Pick<ToyAttrEntry, 'entryId' | 'attrValue'>): ShownAttr {
  const { attrType: attrId = 0, grade = 0 } = ToyExtTable.get(entryId) ?? {};
  const most = attrCeiling(entryId);
  const textOf = (value: number) => EntityConfigUtil.attrText(attrId, value);
  return {
    attrId,
    name: attrId ? EntityConfigUtil.attrName(attrId) : `error:${entryId}`,
    grade,
    color: grade === LAST_GRADE ? LAST_COLOR : (QualityColor[grade] ?? WHITE),
    value: textOf(attrValue),
    ceiling: textOf(most),
    fullness: most ? Math.min(1, attrValue / most) : 0,
  };
}

/** For lists of `attrRow`; a slot without an attribute has a line, too. */
export function attrLine(entry: ToyAttrEntry | undefined): AttrRow {
  if (!entry) return { nameText: '无属性', valueText: ' ', showIcon: false };
  const { attrId: kind, name: nameText, value, color } = shownAttr(entry);
  return { kind, nameText, valueText: `+${value}`, valueSuffix: '', nameColor: color, valueColor: color };
}
