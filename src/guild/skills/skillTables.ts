import { costs, json, num, rewards, text, unread } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** [a kind of skill of the same class, its level] */
export type SkillNeed = readonly [kind: number, level: number];

/** A row is the step to its level: what it takes, and what the kind then gives in all. */
export const GuildSkillTable = defineTable('GuildSkillTable', {
  id: num,
  /** From 1 on; those above `JUNIOR_KINDS` are senior. */
  kind: num,
  /** All of these. */
  condition: json<readonly SkillNeed[]>(),
  /** One of these at least. */
  anyCondition: json<readonly SkillNeed[]>(),
  rank: unread(),
  level: num,
  remark: unread(),
  costs: rewards,
  /** JSON: [[attribute, value], …] */
  skillAttrs: text,
  icon: text,
  name: text,
  /** `HeroClass` */
  classId: num,
});
export type GuildSkillRow = RowOf<typeof GuildSkillTable>;

/** What the first, the second … reset of a class costs. */
export const GuildSkillResetTable = defineTable('GuildSkillResetTable', { num: num, costs });
