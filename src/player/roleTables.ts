import { num, text } from '../core/tables/columns';
import { defineListTable, defineTable } from '../core/tables/defineTable';

export const RoleLevelTable = defineTable('RoleLevelTable', {
  level: num,
  /** What it takes to leave this level. */
  exp: num,
});

/** Names are put together from two parts. A row may lack either. */
export const RoleNameTable = defineTable('RoleNameTable', { id: num, firstPart: text, secondPart: text });

/** What players may not write. */
export const SensitiveWordTable = defineListTable('SensitiveWordTable', { word: text });
