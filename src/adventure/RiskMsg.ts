import { type Decoded, list, message, one, u32, u64 } from '../net/message/message';
import { ask, serverModule } from '../net/message/serverModule';
import { PlayerBrief } from '../net/records/PlayerBrief';
import { SEntity } from '../net/records/SEntity';
import { SReward } from '../net/records/SReward';

/** A boost of the adventure's battle. */
export const Turret = message({
  /** In `TurretTable`. */
  code: u32(1),
  startDt: u64(2),
  endDt: u64(3),
});
export interface Turret extends Decoded<typeof Turret> {}

export const StageInfo = message({
  stage: u32(1),
  /** Stages whose rewards were taken, the latest first. */
  claimed: list(2, u32),
  activeTurret: one(3, Turret),
  /** Within the stage, from 1. */
  wave: u32(4),
  /** The best stage. */
  record: u32(5),
});
export interface StageInfo extends Decoded<typeof StageInfo> {}

/** Adverts that were watched today, and when the last one was. */
export const AdRecord = message({ adDt: u64(5), adCount: u32(6) });
export interface AdRecord extends Decoded<typeof AdRecord> {}

/** What the adventure brings in while nobody plays. */
export const HangupInfo = message({
  income: list(1, SEntity),
  /** Since when it gathers. */
  hangupDt: u64(2),
  maxSeconds: u64(3),
  helpFriends: list(4, PlayerBrief),
  adDt: u64(5),
  adCount: u32(6),
  boostAd: one(7, AdRecord),
});
export interface HangupInfo extends Decoded<typeof HangupInfo> {}

/** Server module 61: the adventure. */
export const RiskMsg = serverModule(61, {
  info: ask(3, {}, { stageInfo: one(2, StageInfo), hangupInfo: one(3, HangupInfo) }),
  offline: ask(19, {}, { offlineSeconds: u64(2), rewardInfo: one(3, SReward), stage: u32(4) }),
});
