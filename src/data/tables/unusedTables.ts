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
