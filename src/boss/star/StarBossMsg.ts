import { bool, type Decoded, message, one, text, u32, u64 } from '../../net/message/message';
import { ask, query, serverModule } from '../../net/message/serverModule';
import { SCost } from '../../net/records/SReward';

/** All of it is about today. */
export const StarBossInfo = message({
  /** The best battle. */
  damage: u64(1),
  /** Challenges. */
  times: u32(2),
  /** Tries that were bought. */
  buy: u32(3),
  /** From 1 on; 0 before the player has chosen a boss. */
  chosenIdx: u32(4),
});
export interface StarBossInfo extends Decoded<typeof StarBossInfo> {}

const info = one(2, StarBossInfo);

/** Server module 93. */
export const StarBossMsg = serverModule(93, {
  getInfo: query(2, {}, { info }),
  /** From 1 on. It can't be changed before tomorrow. */
  chooseBoss: ask(4, { bossIdx: u32(1) }, {}, { once: true, handleErrors: true }),
  /** With `buy` the try is bought, too. The battle comes by itself. */
  challenge: ask(
    6,
    { buy: bool(1) },
    { battleUuid: text(2), info: one(3, StarBossInfo), spent: one(4, SCost) },
    { once: true },
  ),
});
