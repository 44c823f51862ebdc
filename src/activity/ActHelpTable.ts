import { num, text } from '../core/tables/columns';
import { defineTable } from '../core/tables/defineTable';

/** By activity. */
export const ActHelpTable = defineTable('ActHelpTable', {
  id: num,
  /** JSON: another activity, whose red dot changes with this one's. */
  linkAct: text,
  /** JSON: the rules, as `HelpEntry[]`. */
  help: text,
});
