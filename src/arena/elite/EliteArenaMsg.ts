import { bool, i32, i64, list, message, one, text, u32, u64 } from '../../net/message/message';
import { ask, push, query, serverModule } from '../../net/message/serverModule';
import { Equip } from '../../net/records/Equip';
import { PlayerBrief } from '../../net/records/PlayerBrief';
import { SCost, SReward } from '../../net/records/SReward';
import { HeroBrief } from '../../net/records/Team';

// Fields that are called after their number have a role that is not known yet.

const EliteTeam = message({ heroes: list(1, HeroBrief), equips: list(2, Equip), power: u64(3) });

const ElitePlayer = message({
  player: one(1, PlayerBrief),
  rankNo: u32(2),
  field3: u64(3),
  coin: u32(4),
  team: one(5, EliteTeam),
});

const EliteBattlePair = message({ leftId: u64(1), rightId: u64(2), battleUuid: text(3) });

const EliteGroup = message({
  rankNo: u32(1),
  groupId: u32(2),
  players: list(3, ElitePlayer),
  battles: list(4, EliteBattlePair),
});

const EliteBattle = message({
  uuid: text(1),
  rankNo: u32(2),
  left: one(3, ElitePlayer),
  right: one(4, ElitePlayer),
  field5: u32(5),
  field6: u32(6),
  battleUuid: text(7),
  result: u32(8),
  field9: u32(9),
  field10: i32(10),
  field11: i32(11),
});

/** Server seconds. */
const EliteStatus = message({ status: u32(1), startDt: u64(2), endDt: u64(3), field4: u32(4), field5: u32(5) });

const EliteExtra = message({ field1: u32(1), field2: u32(2), field3: bool(3), field4: u32(4) });

const EliteRecord = message({ num: i64(1), battle: one(2, EliteBattle) });

const EliteTask = message({ field1: u32(1), taskKey: u32(2) });
const EliteTasks = message({ tasks: list(1, EliteTask), field2: list(2, u32) });
const EliteExp = message({ exp: u32(1), field2: list(2, u32) });

const progress = { tasks: one(2, EliteTasks), exp: one(3, EliteExp) };

/** Server module 44: an arena between servers, in groups, whose players others support. It has no window yet. */
export const EliteArenaMsg = serverModule(44, {
  getInfo: query(
    8,
    {},
    {
      info: one(2, ElitePlayer),
      field3: one(3, EliteBattle),
      field4: one(4, EliteBattle),
      status: one(5, EliteStatus),
      lTop3: list(6, ElitePlayer),
      field7: one(7, EliteExtra),
    },
  ),
  getGroups: query(10, {}, { groups: list(2, EliteGroup) }),
  vote: ask(12, { roleId: u64(1), num: u32(2) }, { info: one(2, ElitePlayer), cost: one(3, SCost) }),
  getBattle: query(14, { roleId: u64(1), rankNo: u32(2) }, { battle: one(2, EliteBattle) }),
  getBattles: query(16, {}, { battles: list(2, EliteBattle) }),
  getRecords: query(19, {}, { records: list(2, EliteRecord) }),
  statusPush: push(21, { status: one(1, EliteStatus) }),
  battlesPush: push(22, { field1: one(1, EliteBattle), field2: one(2, EliteBattle) }),
  infoPush: push(23, { info: one(1, ElitePlayer) }),
  numbersPush: push(24, { field1: u32(1), field2: u32(2) }),
  getTasks: query(28, {}, progress),
  claimTask: ask(30, { code: u32(1) }, { reward: one(2, SReward), tasks: one(3, EliteTasks) }),
  claimLevel: ask(32, { level: u32(1) }, { reward: one(2, SReward), exp: one(3, EliteExp) }),
  progressPush: push(34, progress),
  enter: ask(35, {}, {}),
  rewardPush: push(37, { cost: one(1, SCost), reward: one(2, SReward) }),
});
