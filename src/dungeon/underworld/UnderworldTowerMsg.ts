import { bool, type Decoded, i32, list, message, one, u32 } from '../../net/message/message';
import { ask, push, query, serverModule } from '../../net/message/serverModule';
import { SReward } from '../../net/records/SReward';

export const UnderworldInfo = message({
  /** The highest that the player has passed. */
  floor: i32(1),
  /** Floors whose goal is claimed. */
  goalGot: list(2, i32),
  /** Today's reward is that of the floor recorded for it; 0 while there is none. */
  daily: one(3, message({ floor: i32(1), got: bool(2) })),
});
export interface UnderworldInfo extends Decoded<typeof UnderworldInfo> {}

const info = one(2, UnderworldInfo);
const reward = one(3, SReward);

/** Server module 101: the tower that leads down into the underworld. */
export const UnderworldTowerMsg = serverModule(101, {
  getInfo: query(1, {}, { info }),
  update: push(5, { info: one(1, UnderworldInfo) }),
  getGoalReward: ask(6, { id: u32(1) }, { info, reward }),
  getDailyReward: ask(8, {}, { info, reward }),
  /** For the floor after the last one that was passed. The battle comes by itself. */
  fight: ask(10, {}, {}, { once: true, handleErrors: true }),
});
