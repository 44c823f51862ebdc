import { num, text } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** Attributes by key, see `AttrDisplay`. */
export const AttrTable = defineTable('AttrTable', {
  kind: num,
  name: text,
  /** The hero's attribute panel lists it, in the order of `tabOrder`. */
  inTab: num,
  tabOrder: num,
  /** Comes on top of the hero's own value. */
  baseValue: num,
});
