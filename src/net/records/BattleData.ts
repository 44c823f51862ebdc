import { bool, type Decoded, i32, i64, list, message, one, text, u32, u64 } from '../message/message';
import { PlayerBrief } from './PlayerBrief';

// What a battle consists of, wherever it travels.

export const Buff = message({
  /** `BuffKind`, or the code of a row of `BuffTable`. */
  kind: u32(1),
  /** Tells it from the battle's other buffs. */
  xId: u32(2),
  value: i64(3),
});
export interface Buff extends Decoded<typeof Buff> {}

/** A change of life that comes from a buff. */
export const BuffValue = message({ kind: u32(1), value: i64(2) });
export interface BuffValue extends Decoded<typeof BuffValue> {}

export const Unit = message({
  /** The camp in the thousands, then the place in the formation: 2003. */
  entityId: u32(1),
  /** In `HeroTable`. */
  code: u32(2),
  /** `UnitKind` */
  kind: u32(3),
  life: i64(4),
  lifeMax: i64(5),
  anger: u32(6),
  angerMax: u32(7),
  level: u32(8),
  /** The skin it wears; 0 for its own look. */
  dermaCode: i32(9),
  /** 品阶 */
  sectionLevel: u32(10),
  /** JSON: values by `AttrId`. Rates are fractions. */
  attrs: text(11),
  ext: text(12),
  skills: list(13, u32),
});
export interface Unit extends Decoded<typeof Unit> {}

export const TeamEquip = message({ entityId: u32(1), code: i64(2), level: u32(3), anger: u32(6), angerMax: u32(7) });
export interface TeamEquip extends Decoded<typeof TeamEquip> {}

export const BattleHorse = message({ code: u32(1), nums: list(2, u32), note: text(3), pos: u32(4) });
export interface BattleHorse extends Decoded<typeof BattleHorse> {}

/** Who plays a unit, where several players fight together. */
export const BattleMember = message({ entityId: u32(1), roleInfo: one(2, PlayerBrief) });
export interface BattleMember extends Decoded<typeof BattleMember> {}

/** One side. */
export const BattleTeam = message({
  roleId: u64(1),
  /** `BattleCamp` */
  camp: u32(3),
  units: list(4, Unit),
  formationType: u32(5),
  equip: list(6, TeamEquip),
  horses: list(7, BattleHorse),
  /** Shown beside the units. */
  destiny: one(8, Unit),
  roleInfo: one(10, PlayerBrief),
  members: list(11, BattleMember),
});
export interface BattleTeam extends Decoded<typeof BattleTeam> {}

/** What happened to one unit. */
export const ResultRecord = message({
  entityId: u32(1),
  /** Bits by `HitOutcome`. */
  status: u32(2),
  casterId: u32(3),
  /** Change of life, below 0 for damage. */
  value: i64(4),
  buffValues: list(5, BuffValue),
  buffAdd: list(6, Buff),
  /** Their `xId`s. */
  buffDel: list(7, u32),
  // as they are afterwards
  life: i64(8),
  anger: i64(9),
  /** 0 for none. */
  skillId: i64(10),
  /** All shields together, afterwards. */
  shield: i64(11),
  effectId: u32(12),
});
export interface ResultRecord extends Decoded<typeof ResultRecord> {}

/** A round, or a part of one. */
export const RoundRecord = message({
  /** From 1. */
  round: i32(1),
  /** Its place among the parts of the round. */
  index: u32(2),
  /** Results in the whole round. */
  resNum: u32(3),
  /** They come after `startResults`. */
  actionResults: list(4, ResultRecord),
  endResults: list(5, ResultRecord),
  startResults: list(6, ResultRecord),
});
export interface RoundRecord extends Decoded<typeof RoundRecord> {}

export const BattleData = message({
  uuid: text(1),
  rounds: list(2, RoundRecord),
  stamp: i64(3),
  totalRounds: u32(4),
  isReplay: bool(5),
});
export interface BattleData extends Decoded<typeof BattleData> {}

/** What one unit did in the whole battle. */
export const EntityResult = message({
  entityId: u32(1),
  hurt: u64(2),
  cure: u64(3),
  /** At the end. */
  life: u64(4),
  damageTaken: u64(5),
});
export interface EntityResult extends Decoded<typeof EntityResult> {}

/** A side, where only its line-up is told. */
export const TeamInfo = message({
  uuid: text(1),
  camp: u32(3),
  units: list(4, Unit),
  formationType: u32(5),
  roleInfo: one(6, PlayerBrief),
});
export interface TeamInfo extends Decoded<typeof TeamInfo> {}
