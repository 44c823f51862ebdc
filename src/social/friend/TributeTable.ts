import type { Thing } from '../../bag/item/ItemTable';
import { json, num, text, unread } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** 贡品: what players can take from each other, from the poorest level to the richest. */
export const TributeTable = defineTable('TributeTable', {
  level: num,
  /** How often it appears, beside the others. The server's, like `rewards`. */
  weight: num,
  /** What may be in it, each with an equal chance. */
  rewards: json<readonly Thing[]>(),
  /** Seconds for which it has to be occupied; who has occupied many waits longer. */
  occupyTimes: json<readonly number[]>(),
  /** To open it at once: [seconds, [[kind, code, amount]]] for every so many seconds that are left. */
  quickOpenCost: json<readonly [step: number, price: readonly Thing[]]>(),
  name: text,
  /** What is shown of `rewards`: [kind, code]. */
  showRewards: json<readonly (readonly [kind: number, code: number])[]>(),
  icon: text,
  _mark: unread(),
});
