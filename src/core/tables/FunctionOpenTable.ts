import { num, text } from './columns';
import { defineTable } from './defineTable';

/** Functions that open in the course of the game. One without a row is open from the start. */
export const FunctionOpenTable = defineTable('FunctionOpenTable', {
  id: num,
  name: text,
  desc: text,
  icon: text,
  jumpId: num,
  source: num,
  /** JSON: [kind, first value, second value] */
  condition: text,
});
