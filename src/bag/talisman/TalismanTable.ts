import { costs, json, num, text } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';
import type { HelpEntry } from '../../ui/common/help/helpSections';

/** The talismans, from left to right. */
export const TalismanTable = defineTable('TalismanTable', {
  code: num,
  /** The talisman itself, as an item. */
  consume: costs,
  icon: text,
  desc: text,
  helpText: json<readonly HelpEntry[]>(),
});
export type TalismanRow = RowOf<typeof TalismanTable>;
