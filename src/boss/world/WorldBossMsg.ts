import { type Decoded, list, message, one, text, u32, u64 } from '../../net/message/message';
import { ask, query, serverModule } from '../../net/message/serverModule';

export const WorldBossInfo = message({
  /** The best battle of the day. */
  maxHurt: u64(1),
  /** Boxes that it has opened, in `BossDamageRewardTable`. */
  rewardedIds: list(2, u64),
});
export interface WorldBossInfo extends Decoded<typeof WorldBossInfo> {}

const player = one(2, WorldBossInfo);

/** Server module 66. */
export const WorldBossMsg = serverModule(66, {
  getInfo: query(2, {}, { player }),
  /** `code` is the day's row in `BossTierTable`, `key` the JSON of `Strike`. The battle comes by itself. */
  challenge: ask(4, { code: u32(1) }, { player, key: text(3) }, { once: true }),
});
