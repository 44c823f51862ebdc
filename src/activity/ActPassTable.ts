import { json, num, text } from '../core/tables/columns';
import { defineTable } from '../core/tables/defineTable';

/** Tasks that bring a pass further. */
export const ActPassTable = defineTable('ActPassTable', {
  code: num,
  taskType: num,
  /** The first element is how often it has to be done. */
  target: json<readonly number[]>(),
  /** [[kind, code, amount], …] */
  rewards: json<readonly (readonly number[])[]>(),
  desc: text,
});
