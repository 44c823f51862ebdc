import { json, num, rewards, text, unread } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** The waves of the demon invasion, from 1 on. */
export const CanyonTable = defineTable('CanyonTable', {
  id: num,
  /** In `UnitAttrTable`; the boss has a 1. */
  monsters: json<(readonly [code: number, isBoss: number])[]>(),
  maxRound: num,
  _: unread(),
  /** What it brings. */
  drops: rewards,
  __: unread(),
  /** Of the boss. */
  picture: text,
});
