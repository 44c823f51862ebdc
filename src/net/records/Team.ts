import { bool, type Decoded, i32, i64, list, message, one, text, u32, u64 } from '../message/message';
import { Hero } from './Hero';
import { PlayerBrief } from './PlayerBrief';

export const TeamMember = message({
  player: one(1, PlayerBrief),
  /** A score, where the team has a goal. */
  key: u32(2),
});
export interface TeamMember extends Decoded<typeof TeamMember> {}

/** Players who have joined for a task. */
export const Team = message({
  id: i64(1),
  name: text(2),
  /** The captain's `roleId`. */
  leader: i64(3),
  members: list(4, TeamMember),
  power: u64(7),
  freeJoin: bool(9),
  /** The stage that a new member must have passed; 0 is none. */
  stageLimit: i64(11),
});
export interface Team extends Decoded<typeof Team> {}

/** Heroes who fought together. */
export const TeamPower = message({ power: u64(1), team: list(2, Hero) });
export interface TeamPower extends Decoded<typeof TeamPower> {}

/** A hero in somebody's line-up. */
export const HeroBrief = message({ code: i32(2), level: i32(3), pos: u32(4), star: u32(5), power: u64(6) });
export interface HeroBrief extends Decoded<typeof HeroBrief> {}
