import { type Decoded, i32, list, map, message, one, u32 } from '../../net/message/message';
import { ask, push, query, serverModule } from '../../net/message/serverModule';
import { SCost, SReward } from '../../net/records/SReward';
import { PassRecord, TowerTimes } from './towerRecords';

export const ProfTowerInfo = message({
  /** The floor to fight next. */
  id: i32(1),
  /** Floors whose box was opened. */
  claimed: list(2, u32),
  timesInfo: one(3, TowerTimes),
});
export interface ProfTowerInfo extends Decoded<typeof ProfTowerInfo> {}

/** Server module 94: the class towers. `funcId` tells which one. */
export const ProfTowerMsg = serverModule(94, {
  getInfo: query(3, {}, { info: map(2, u32, ProfTowerInfo) }),
  openBox: ask(
    5,
    { id: u32(1), funcId: u32(2) },
    { info: one(2, ProfTowerInfo), reward: one(3, SReward), funcId: u32(4) },
    { handleErrors: true },
  ),
  /** For the floor to fight next. The battle comes by itself, with its reward. */
  challenge: ask(7, { funcId: u32(1) }, { funcId: u32(2) }, { once: true, handleErrors: true }),
  infoPush: push(9, { info: one(1, ProfTowerInfo), funcId: u32(2) }),
  buyTimes: ask(
    10,
    { num: u32(1), funcId: u32(2) },
    { cost: one(2, SCost), timesInfo: one(3, TowerTimes), funcId: u32(4) },
  ),
  getRecords: query(14, { id: u32(1), funcId: u32(2) }, { records: list(2, PassRecord), funcId: u32(3) }),
});
