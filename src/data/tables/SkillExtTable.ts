import { num, numbers, unread } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** The effects of the skills: whom they meet, and what happens to them. */
export const SkillExtTable = defineTable('SkillExtTable', {
  id: num,
  /** `EffectKind` */
  kind: num,
  /** `TargetSide` */
  targetSide: num,
  /** `TargetSelect`, then how many. Without any it meets the whole side. */
  targetRule: numbers(3),
  /** Per mille of what `rateAttr` names. */
  rate: num,
  /** In `BuffTable`. */
  buffs: numbers(5),
  _: unread(),
  /** `ValueBase` */
  rateAttr: num,
  __: unread(2),
  /** 1: the `buffs` come before the damage or cure, else after it. */
  buffPhase: num,
  /** What they mean is up to the effect: buffs that come with a cure, for example. */
  extraBuffs: numbers(3),
  /** Buffs that last until the end of the target's next action. */
  preBuffs: numbers(),
});
export type SkillExtRow = RowOf<typeof SkillExtTable>;
