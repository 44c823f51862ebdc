import { type Decoded, map, message, text, u32, u64 } from '../message/message';

/** The player's own figure. */
export const SummonerInfo = message({
  level: u32(2),
  /** 阶级 */
  grade: u32(4),
  attack: u64(7),
  /** The highest step that is unlocked, in `SummonerSkillTable`. */
  skillStep: u32(8),
  /** By slot, 1 to 4: the step whose skill is equipped. */
  slotSkills: map(9, u32, u64),
  /** What it wears and shows; 0 is the usual look, no title, no book. */
  skin: u64(10),
  title: u64(11),
  shownBook: u64(12),
});
export interface SummonerInfo extends Decoded<typeof SummonerInfo> {}

export const SummonerSkin = message({
  uuid: text(1),
  /** In `SummonerSkinTable`. */
  code: u64(2),
  /** Not 0 while it is worn. */
  pos: u32(3),
});
export interface SummonerSkin extends Decoded<typeof SummonerSkin> {}

export const Title = message({
  uuid: text(1),
  /** In `TitleTable`. */
  code: u64(2),
  /** Not 0 while it is worn. */
  pos: u32(3),
  /** Server seconds; 0 never expires. */
  expireTime: u64(4),
});
export interface Title extends Decoded<typeof Title> {}

/** A frame around the player's picture. */
export const HeadFrame = message({
  /** In `HeadFrameTable`. */
  frameId: u64(1),
  /** Server seconds; 0 never expires. */
  expireTime: u64(2),
});
export interface HeadFrame extends Decoded<typeof HeadFrame> {}
