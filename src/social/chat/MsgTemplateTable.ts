import { json, num, text } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** What the game says by itself. */
export const MsgTemplateTable = defineTable('MsgTemplateTable', {
  id: num,
  /** Each "%s" stands for a parameter of the message. */
  content: text,
  /** For each "%s" what its parameter always has; the message fills what is empty. */
  paramKinds: json<readonly (readonly unknown[] | null)[]>(),
  /** For each parameter, how many characters before and behind it share its colour. */
  colorOffsets: json<readonly (readonly [before: number, behind: number] | readonly [])[]>(),
  /** `ChatOnly`; all others also run across the screen. */
  display: num,
  /** The `ChatChannel`s that show it too. */
  channels: json<readonly number[]>(),
});

/** Of the column `display`. */
export const ChatOnly = 2;
