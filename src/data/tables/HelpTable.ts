import { json, num } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** Help texts by function. */
export const HelpTable = defineTable('HelpTable', {
  fid: num,
  content: json<readonly (readonly [text: string, isTitle: number])[]>(),
});
