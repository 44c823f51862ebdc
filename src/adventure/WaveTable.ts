import { num, unread } from '../core/tables/columns';
import { defineTable } from '../core/tables/defineTable';

export const WaveTable = defineTable('WaveTable', {
  id: num,
  monsters: unread(),
  formation: unread(),
  /** How many rounds its battle may take. */
  roundLimit: num,
});
