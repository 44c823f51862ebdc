import { costs, num, text, unread } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** The boosts of the contest's battles, under the same ids as in `TurretTable`. */
export const AdvTurretTable = defineTable('AdvTurretTable', {
  id: num,
  /** Seconds that one use lasts. */
  time: num,
  abilities: unread(),
  speedUp: unread(),
  shotsPerSecond: num,
  name: text,
  /** The item that is used. */
  cost: costs,
  /** Of the player's figure; 0 is none. */
  extraSkill: num,
});
