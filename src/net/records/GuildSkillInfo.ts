import { type Decoded, list, message, text, u32 } from '../message/message';

export const ClassSkill = message({
  /** `HeroClass` */
  classId: u32(1),
  /** JSON: the level of each kind of skill. */
  levels: text(2),
});
export interface ClassSkill extends Decoded<typeof ClassSkill> {}

/** What the player has learnt in the guild. */
export const GuildSkillInfo = message({ skillList: list(1, ClassSkill), resetCount: u32(2) });
export interface GuildSkillInfo extends Decoded<typeof GuildSkillInfo> {}
