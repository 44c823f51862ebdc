import { json, num } from './columns';
import { defineListTable } from './defineTable';

/** Where an entity can be got. */
export const EntityWayTable = defineListTable('EntityWayTable', {
  kind: num,
  code: num,
  /** Ids of `GetWayTable`. */
  way: json<number[]>(),
});
