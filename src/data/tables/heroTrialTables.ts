import { json, num, text, unread } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** The stages of the heroes' trials. */
export const HeroTrialTable = defineTable('HeroTrialTable', {
  id: num,
  teams: text,
  /** In `TrialToyTable`, by position; 0 is empty. */
  enemies: json<number[]>(),
  /** Which trial. */
  kind: num,
  /** Kind, code and number of each. */
  rewards: json<[kind: number, code: number, num: number][]>(),
  /** In `TrialGearTable`: the hero that has to fight. */
  gearId: num,
});

const fighter = {
  id: num,
  /** In `HeroTable`. */
  code: num,
  level: num,
  awakeLevel: num,
  _: unread(),
  toy: num,
};

/** Heroes that fight for the player. */
export const TrialGearTable = defineTable('TrialGearTable', fighter);
/** Their enemies. */
export const TrialToyTable = defineTable('TrialToyTable', fighter);
