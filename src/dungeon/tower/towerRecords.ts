import { type Decoded, i64, list, message, one, u32, u64 } from '../../net/message/message';
import { BattleTeam, EntityResult } from '../../net/records/BattleData';
import { Equip } from '../../net/records/Equip';
import { Hero } from '../../net/records/Hero';
import { Rune } from '../../net/records/Rune';
import { ToyRecord } from '../../net/records/ToyRecord';

// What all towers say in the same way.

/** Attempts. */
export const TowerTimes = message({
  /** Those that are left. */
  times: u32(1),
  /** Purchases so far. */
  buyTimes: u32(2),
  /** Server seconds at which the last one came back. */
  lRCD: i64(3),
});
export interface TowerTimes extends Decoded<typeof TowerTimes> {}

/** How somebody has passed a floor. Their team is the first one. */
export const PassRecord = message({
  heroes: list(2, Hero),
  artifacts: list(3, ToyRecord),
  equips: list(4, Equip),
  runes: list(5, Rune),
  battle: one(
    6,
    message({
      battleResult: u32(1),
      battleType: u32(2),
      entityResults: list(3, EntityResult),
      teams: list(4, BattleTeam),
    }),
  ),
  /** Server seconds. */
  time: u64(7),
});
export interface PassRecord extends Decoded<typeof PassRecord> {}
