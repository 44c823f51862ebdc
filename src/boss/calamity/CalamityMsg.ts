import { type Decoded, list, message, one, text, u32, u64 } from '../../net/message/message';
import { ask, push, query, serverModule } from '../../net/message/serverModule';
import { SCost, SReward } from '../../net/records/SReward';

export const CalamityInfo = message({
  /** The best battle of the week. */
  maxHurt: u64(1),
  /** That it has opened: only their number means something. */
  boxes: list(2, u64),
  leftTimes: u32(3),
  boughtTimes: u32(4),
});
export interface CalamityInfo extends Decoded<typeof CalamityInfo> {}

export const CalamityGuild = message({
  maxHurt: u64(1),
  /** 0: the guild takes no part. */
  warId: u32(2),
});
export interface CalamityGuild extends Decoded<typeof CalamityGuild> {}

/** In `BossTable`. */
export const CalamityBoss = message({ code: u32(1) });
export interface CalamityBoss extends Decoded<typeof CalamityBoss> {}

const info = { info: one(2, CalamityInfo) };
const guildStanding = one(4, CalamityGuild);

/** Server module 78. */
export const CalamityMsg = serverModule(78, {
  getInfo: query(4, {}, { ...info, boss: one(3, CalamityBoss), guildStanding }),
  /** `key` is the JSON of `Strike`. The battle comes by itself. */
  challenge: ask(6, {}, { ...info, key: text(3), guildStanding, cost: one(5, SCost) }, { once: true }),
  /** The server hands boxes out by itself. */
  boxClaimed: push(9, { code: u32(2), info: one(3, CalamityInfo), reward: one(4, SReward) }),
});
