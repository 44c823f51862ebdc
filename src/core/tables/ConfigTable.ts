import { num, text, unread } from './columns';
import { defineTable } from './defineTable';

/** The game's global values, by name. Most are numbers or JSON in `param`. */
export const ConfigTable = defineTable('ConfigTable', {
  key: text,
  param: text,
  _: unread(),
  /** 0: `param` is a number. */
  paramKind: num,
});
