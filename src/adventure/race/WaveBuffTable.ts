import { json, num, unread } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

export enum AdvBuffType {
  /** All attributes are raised. */
  Attr = 1,
  /** What stages bring in is raised. */
  Profit = 2,
}

/** Buffs that waves and adverts of the contest bring, for a time. */
export const WaveBuffTable = defineTable('WaveBuffTable', {
  id: num,
  /** Who passes it gets the buff. Those with 0 come otherwise. */
  stage: num,
  _: unread(),
  buffType: num,
  /** Attributes with their values, or the raise per mille. */
  effect: json<readonly (number | readonly [attr: number, value: number])[]>(),
  /** Seconds. */
  time: num,
});

export type WaveBuffRow = RowOf<typeof WaveBuffTable>;
