import { json, num, text, unread } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

export const BuffTable = defineTable('BuffTable', {
  id: num,
  /** `BuffKind`: selects the handler. */
  kind: num,
  /** Per mille */
  chance: num,
  /** What it means is up to the handler; mostly per mille. */
  amount: num,
  /** Rounds; 0 lasts until it is removed. */
  duration: num,
  _: unread(3),
  /** What they mean is up to the handler. */
  argList: json<(number | number[])[]>(),

  // how it is shown
  /** Where its effect hangs on the unit: 0 above it, 1 where it is hit, 3 on its body. */
  mountPoint: num,
  /** Of the effect, among those of one place. */
  depth: num,
  __: unread(),
  /** Rises over the unit when it gets the buff. */
  notice: text,
  /** A picture of the battle's folder. */
  icon: text,
  /** The name of an effect that lasts as long as the buff. */
  effect: text,
  /** Models that have another effect for it. */
  modelEffects: json<[modelId: number, effect: string][]>(),
  ___: unread(),
});
export type BuffRow = RowOf<typeof BuffTable>;
