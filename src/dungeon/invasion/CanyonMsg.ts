import { bool, type Decoded, list, map, message, one, text, u32, u64 } from '../../net/message/message';
import { ask, push, query, serverModule } from '../../net/message/serverModule';
import { EntityList } from '../../net/records/SEntity';
import { SCost, SReward } from '../../net/records/SReward';
import type { CanyonClaimType, CanyonStageState } from './CanyonEnum';

/** A talent, which strengthens the team until the run is over. */
export const CanyonBuff = message({
  /** In `SkillTable`. */
  id: u32(1),
});
export interface CanyonBuff extends Decoded<typeof CanyonBuff> {}

/** One of these talents is the player's. */
export const CanyonBuffChoice = message({
  buffList: list(1, CanyonBuff),
  /** Server seconds of the offer. After some time the server chooses. */
  dt: u64(2),
});
export interface CanyonBuffChoice extends Decoded<typeof CanyonBuffChoice> {}

export const CanyonWaveDrops = message({
  drops: one(1, EntityList),
  /** Divine weapons. */
  magicalDrops: one(2, EntityList),
  stageId: u32(3),
  extDrops: one(4, EntityList),
});
export interface CanyonWaveDrops extends Decoded<typeof CanyonWaveDrops> {}

export const CanyonInfo = message({
  /** Entries that are left. */
  cTimes: u32(1),
  /** The wave that is fought, or comes next; one more than there are after the last. */
  stageId: u32(2),
  bestStageId: u32(3),
  // not claimed yet
  drops: one(4, EntityList),
  status: u32<CanyonStageState>(5),
  /** Waves that the player wins anyway are over. Before that no run begins. */
  swept: bool(6),
  magicalDrops: one(7, EntityList),
  /** All that the run has brought so far. */
  runRewards: one(8, EntityList),
  /** Entries of today. */
  boughtTimes: u32(9),
  /** What the running wave will bring. */
  waveDrops: one(10, CanyonWaveDrops),
  runEnded: bool(13),
  sweepAcked: bool(14),
  /** The last wave that was won in the run before. */
  lastStage: u32(15),
  extDrops: one(16, EntityList),
});
export interface CanyonInfo extends Decoded<typeof CanyonInfo> {}

export const CanyonBuffState = message({
  /** The oldest first. */
  choices: list(1, CanyonBuffChoice),
  /** The player's talents. */
  buffList: list(2, CanyonBuff),
});
export interface CanyonBuffState extends Decoded<typeof CanyonBuffState> {}

export const CanyonState = message({ info: one(1, CanyonInfo), buffState: one(2, CanyonBuffState) });
export interface CanyonState extends Decoded<typeof CanyonState> {}

const state = one(2, CanyonState);

/** Server module 71: runs through the demon invasion. */
export const CanyonMsg = serverModule(71, {
  getInfo: query(7, {}, { state }),
  /** The battle itself comes from the battle service. */
  challenge: ask(9, {}, { state }),
  /** The client has shown it to its end. The next one comes unasked. */
  battleEnd: ask(11, {}, { state }),
  sweep: ask(13, {}, { state, reward: one(3, SReward) }),
  chooseBuff: ask(15, { id: u32(1) }, { state }, { once: true }),
  claimDrops: ask(17, { claimType: u32<CanyonClaimType>(1) }, { state, reward: one(3, SReward) }),
  buyTimes: ask(19, { num: u32(1) }, { state, cost: one(3, SCost) }),
  infoPush: push(21, { info: one(1, CanyonInfo) }),
  buffOptions: push(22, { options: list(1, CanyonBuff) }),
  /** Heroes by their places, from 1: with them a run begins. */
  saveFormation: ask(23, { formation: map(1, u32, text) }, { state }),
  statePush: push(25, { state: one(1, CanyonState) }),
  buffPush: push(28, {
    choices: list(1, CanyonBuffChoice),
    buffList: list(2, CanyonBuff),
    /** The server has chosen. */
    chosen: one(3, CanyonBuff),
  }),
  /** The player has seen what the sweep has brought. */
  ackSweep: query(29, {}, { state }),
  takeAllBuffs: ask(31, {}, { state }),
});
