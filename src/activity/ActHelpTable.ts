import { json, num } from '../core/tables/columns';
import { defineTable } from '../core/tables/defineTable';
import type { HelpEntry } from '../ui/common/help/helpSections';

/** By activity. */
export const ActHelpTable = defineTable('ActHelpTable', {
  id: num,
  /** Another activity, whose red dot changes with this one's. For passes see `PassAct`. */
  linkAct: json<number>(),
  /** The rules. */
  help: json<readonly HelpEntry[]>(),
});
