import { type Decoded, i32, list, message, one, text, u32 } from '../../net/message/message';
import { ask, push, query, serverModule } from '../../net/message/serverModule';
import { SCost, SReward } from '../../net/records/SReward';

export const CaveInfo = message({
  /** Attempts of today that were exchanged for something, and those that are left in all. */
  buyTimes: u32(1),
  cTimes: u32(2),
  /** Passed stages of all caves. */
  stageL: list(3, u32),
});
export interface CaveInfo extends Decoded<typeof CaveInfo> {}

const info = one(2, CaveInfo);

/** Server module 68: caves of demons, each open on some days of the week. */
export const DemonCaveMsg = serverModule(68, {
  getInfo: query(2, {}, { info }),
  /** The battle comes by itself. */
  challenge: ask(4, { caveId: u32(1), stageId: u32(2), key: text(3) }, { info }, { once: true }),
  /** Takes the reward of a stage that the player has passed before. */
  sweep: ask(6, { caveId: u32(1), stageId: u32(2), count: u32(3) }, { info, reward: one(3, SReward) }),
  buyTimes: ask(8, { count: u32(1) }, { info, cost: one(3, SCost) }),
  update: push(10, { err: i32(1), info }),
});
