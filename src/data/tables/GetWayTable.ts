import { num, text } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** Ways to get something. */
export const GetWayTable = defineTable('GetWayTable', {
  id: num,
  name: text,
  desc: text,
  /** Jump id; above 100000 an activity id plus 100000; 0 leads nowhere. */
  fid: num,
  kind: num,
});
