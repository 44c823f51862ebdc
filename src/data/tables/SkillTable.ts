import { json, num, numberLists, numbers, text, unread } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** One row for each level of a skill. */
export const SkillTable = defineTable('SkillTable', {
  id: num,
  name: text,
  /** The levels of one skill share it. */
  subType: num,
  desc: text,
  /** The name of an icon. */
  icon: text,
  /** How the battle shows it; 0 = not at all. */
  timelineId: num,
  /** `SkillKind` */
  skillType: num,
  /** What it needs and takes. */
  angerCost: num,
  level: num,
  /** In `SkillExtTable`, in the order in which they happen. Without any the skill is none. */
  effects: numbers(9),
  _: unread(),
  /** Of a passive skill: the `TriggerType` it waits for, then what that one asks for. */
  triggers: json<(number | number[])[]>(),
  /** Times in one battle; 0 = any number. */
  useLimit: num,
  /** What its owner gains for good: attribute and value. */
  attrs: json<[id: number, value: number][]>(),
  __: unread(),
  /** Skills that come with it. */
  linkedSkills: numbers(3),
  ___: unread(),
  /** For whom it kills. */
  angerGain: num,
  ____: unread(4),
  /** Skins that show it differently: the skin, then its `timelineId`. */
  skinTimelines: numberLists(),
});
export type SkillRow = RowOf<typeof SkillTable>;
