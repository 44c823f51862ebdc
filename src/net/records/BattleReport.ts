import { type Decoded, list, message, one, text, u32, u64 } from '../message/message';
import { PlayerBrief } from './PlayerBrief';
import { SEntity } from './SEntity';
import { HeroBrief } from './Team';

/** A battle that is over and can be watched. */
export const BattleReport = message({
  /** Server seconds. */
  battleTime: u64(3),
  battleResult: u32(4),
  battleUuid: text(5),
  attacker: one(6, PlayerBrief),
  /** JSON: { rKey, pKey }, the score after and before; in the season war { tierLv }. */
  attackerScore: text(7),
  defenderScore: text(8),
  attackerHeroes: list(9, HeroBrief),
  defenderHeroes: list(10, HeroBrief),
  defender: one(11, PlayerBrief),
});
export interface BattleReport extends Decoded<typeof BattleReport> {}

/** How often the player may still fight. */
export const BattleTickets = message({ tickets: u32(1), buyTimes: u32(2) });
export interface BattleTickets extends Decoded<typeof BattleTickets> {}

/** One of several battles that were fought at once, without being shown. */
export const SweepResult = message({
  battleResult: u32(1),
  rewards: list(2, SEntity),
  player: one(3, PlayerBrief),
});
export interface SweepResult extends Decoded<typeof SweepResult> {}
