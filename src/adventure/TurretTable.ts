import { costs, json, num, text, unread } from '../core/tables/columns';
import { defineTable } from '../core/tables/defineTable';

/** The boosts of the adventure's battle. */
export const TurretTable = defineTable('TurretTable', {
  id: num,
  /** Seconds that one use lasts. */
  time: num,
  /** [attribute, hundredths of a percent] */
  abilities: json<readonly (readonly [attr: number, value: number])[]>(),
  /** How fast the battle runs, in percent. */
  speedUp: num,
  shotsPerSecond: num,
  name: text,
  /** The item that is used. */
  cost: costs,
  /** Of the turret; 0 is none. */
  extraSkill: num,
  model: unread(),
});
