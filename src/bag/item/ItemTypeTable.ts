import { num, text } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** How the player calls the sorts of items. */
export const ItemTypeTable = defineTable('ItemTypeTable', {
  /** `ItemSubType` */
  kind: num,
  description: text,
});
