import { num, text, unread } from '../../core/tables/columns';
import { defineListTable, defineTable } from '../../core/tables/defineTable';

// The server sends these with the others, but nothing in the game reads them yet.

export const ExtraConfigTable = defineTable('ExtraConfigTable', {
  key: text,
  param: text,
  _: unread(),
  paramKind: num,
});
export const SpareListTable = defineListTable('SpareListTable', { id: num, name: text, num });
export const UnitListTable = defineListTable('UnitListTable', {
  code: num,
  spare1: unread(2),
  heroCode: num,
  spare4: unread(5),
  kind: num,
  spare10: unread(),
});
export const UnitLevelTable = defineListTable('UnitLevelTable', {
  code: num,
  level: num,
  spare2: unread(4),
  kind: num,
  spare7: unread(2),
});
