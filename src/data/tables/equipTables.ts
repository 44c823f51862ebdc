import { json, num, text, unread } from '../../core/tables/columns';
import { defineListTable, defineTable } from '../../core/tables/defineTable';

/** Attribute id and value. */
type Attrs = readonly (readonly [id: number, value: number])[];

/** The parts of a hero's equipment: weapon, armour … */
export const EquipPartTable = defineTable('EquipPartTable', { code: num, name: text });

/** What each level costs and gives. */
export const EquipStrengthenTable = defineListTable('EquipStrengthenTable', {
  /** In `EquipPartTable`. */
  code: num,
  level: num,
  /** Of the currency for strengthening, from the level below. */
  costs: num,
  attrs: json<Attrs>(),
});

/** 品阶: the grades that a part goes through. */
export const EquipLevelTable = defineListTable('EquipLevelTable', {
  /** In `EquipPartTable`. */
  code: num,
  /** The grade. */
  level: num,
  _: unread(),
  /** The level at which a part advances into this grade. */
  equipLevel: num,
  name: text,
  desc: text,
  icon: text,
  /** Quality, 2 to 7. */
  color: num,
});

/** What a hero gains who wears several parts of one grade. */
export const EquipSuitTable = defineListTable('EquipSuitTable', {
  /** The grade. */
  kind: num,
  /** How many parts it takes. */
  num,
  suitAttrs: json<Attrs>(),
});
