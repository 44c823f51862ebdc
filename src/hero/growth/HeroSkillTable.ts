import type { Thing } from '../../bag/item/ItemTable';
import { json, num, unread } from '../../core/tables/columns';
import { defineListTable, type RowOf } from '../../core/tables/defineTable';

/** 觉醒: what each step of its awakening makes of a hero. */
export const HeroSkillTable = defineListTable('HeroSkillTable', {
  heroKind: num,
  star: unread(),
  /** The step, 1 to 4. */
  awakeLevel: num,
  cost: json<readonly Thing[]>(),
  /** Of all steps up to this one. */
  attrs: json<readonly (readonly [id: number, value: number])[]>(),
  /** 0 in any slot keeps the hero's own skill. */
  skill1: num,
  skill2: num,
  skill3: num,
  skill4: num,
});
export type HeroSkillRow = RowOf<typeof HeroSkillTable>;
