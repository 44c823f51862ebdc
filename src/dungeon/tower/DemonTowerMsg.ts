import { type Decoded, i32, list, message, one, u32 } from '../../net/message/message';
import { ask, push, query, serverModule } from '../../net/message/serverModule';
import { SCost, SReward } from '../../net/records/SReward';
import { PassRecord, TowerTimes } from './towerRecords';

export const DemonTowerInfo = message({
  /** The floor to fight next. */
  id: i32(1),
  /** Boxes, by their floors, and how often each was opened. */
  claimed: list(2, message({ id: i32(1), num: i32(2) })),
  timesInfo: one(3, TowerTimes),
});
export interface DemonTowerInfo extends Decoded<typeof DemonTowerInfo> {}

/** Server module 38: the lock-demon tower. */
export const DemonTowerMsg = serverModule(38, {
  getInfo: query(4, {}, { info: one(2, DemonTowerInfo) }),
  openBox: ask(6, { id: u32(1) }, { info: one(2, DemonTowerInfo), reward: one(3, SReward) }, { handleErrors: true }),
  /** For the floor to fight next. The battle comes by itself, with its reward. */
  challenge: ask(8, {}, {}, { once: true, handleErrors: true }),
  infoPush: push(10, { info: one(1, DemonTowerInfo) }),
  buyTimes: ask(11, { num: u32(1) }, { cost: one(2, SCost), timesInfo: one(3, TowerTimes) }),
  getRecords: query(15, { id: u32(1) }, { records: list(2, PassRecord) }),
});
