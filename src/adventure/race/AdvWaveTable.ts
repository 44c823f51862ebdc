import { num, numberLists, unread } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

export const AdvWaveTable = defineTable('AdvWaveTable', {
  id: num,
  /** Who stands on which place, from 1, by their codes in `UnitAttrTable`; a 0 leaves one empty. */
  monsters: numberLists(),
  formation: unread(),
  /** How many rounds its battle may take. */
  roundLimit: num,
});
