import { num, text } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** Help texts by function. */
export const HelpTable = defineTable('HelpTable', {
  fid: num,
  /** JSON list of [text, flag] sections. */
  content: text,
});
