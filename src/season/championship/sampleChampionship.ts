import { DAY } from '../../core/time/calendar';
import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleResult } from '../../data/BattleEnum';
import type { Sent } from '../../net/message/message';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { RoleModule } from '../../player/RoleModule';
import { HighPVPStageType, HOUR } from './championshipClock';
import { HighPVPModule } from './HighPVPModule';
import { HighPVPMsg, KNOCKOUT, type Match } from './HighPVPMsg';

const { Top32, Top16, Top8, Finals } = HighPVPStageType;

const PLAYERS = 64;
const SEASON = 82;
const names = ['逍遥散人', '一个名字特别特别长的玩家', '听雪', '北冥有鱼', '剑胆琴心', '九尾', '花间一壶酒'];
const heroes = [41260401, 41100304, 41040206, 41100301, 41040109];

const ownId = () => RoleModule.Ins.info?.roleId ?? 100_001;

/** The player is the first of 64. */
const playerAt = (i: number) => ({
  roleId: i ? 700_008 + i : ownId(),
  name: i ? names[i % names.length] : '云中客',
  level: 92 - (i % 30),
  power: 2_345_678 - 31_000 * i,
  avatar: `hero/head_${1001 + (i % 20)}`,
  serverId: 1 + (i % 4),
  serverNo: 1 + (i % 4),
  title: i < 4 ? 170000001 + 3 * i : 0,
});

type Player = ReturnType<typeof playerAt>;

const lineup = (strength: number) => ({
  heroes: heroes.map((code, i) => ({ code, level: 80, pos: i + 1, star: 10, power: strength + 1000 * i })),
});

/** Of match n of a stage. Before it, the better one has always won. */
function sidesOf(stage: HighPVPStageType, n: number): [Player, Player] {
  const distance = 2 ** (stage - Top32);
  const better = 2 * distance * (n - 1);
  return [playerAt(better), playerAt(better + distance)];
}

/** The evening of the best sixteen is about to begin. */
function matchAt(stage: HighPVPStageType, n: number): Sent<typeof Match> {
  const [challenger, beChallenger] = sidesOf(stage, n).map(({ roleId }) => roleId);
  const teams = stage < Top8 ? [1] : [1, 2, 3];
  const won = {
    teamId: 1,
    result: BattleResult.Win,
    battleUuid: `${stage}-${n}`,
    challengerHurt: 987_654,
    beChallengerHurt: 543_210,
  };
  return {
    challenger,
    beChallenger,
    battleDt: TimeMgr.Ins.serverTime() + HOUR - (Top8 - stage) * DAY,
    groupId: n,
    teamHeroList: teams.map(teamId => ({
      teamId,
      challengerTeam: lineup(90_000 / teamId),
      beChallengerTeam: lineup(80_000 / teamId),
      beChallengerHidden: teamId === 2,
    })),
    teamResults: stage < Top8 ? [won] : [],
  };
}

const { getInfo, getRecords, getSchedule, getGroupRank, getSeasonHistory, getBetInfo, getRedPackets } =
  HighPVPMsg.commands;

/** For previews and tests: all that the windows show, in the evening of the best sixteen, in which the player fights. */
export function sampleChampionship(): void {
  const { matches, ranks, champions, bets, redPackets } = HighPVPModule.Ins;
  const stages = [Top32, Top16, Top8].map(stage => ({
    stage,
    records: Array.from({ length: 2 ** (Finals - stage) }, (_, i) => matchAt(stage, i + 1)),
  }));
  const own = stages.map(({ stage, records }) => ({ stage, records: records.slice(0, 1) }));
  const players = Array.from({ length: PLAYERS }, (_, i) => playerAt(i));
  const info = { stage: Top8, selfStage: Top8, groupId: 1, score: 81, season: SEASON, teamIds: [2] };
  HighPVPModule.Ins.onInfo(ProtoCodec.create(getInfo.in.message, info));

  const records = { stages: own, players, playerRanks: { [ownId()]: 1 } };
  const recordsAnswer = ProtoCodec.create(getRecords.in.message, records);
  for (const { stage } of stages) matches.onRecords({ roleId: ownId(), stage, answer: recordsAnswer });
  matches.onSchedule(ProtoCodec.create(getSchedule.in.message, { schedules: [{ stages }], players }));

  const places = players.map((player, i) => ({
    rank: i + 1,
    key: 81 - i,
    playerBaseInfo: player,
    additionInfo: JSON.stringify({ power: player.power }),
  }));
  const ranking = ProtoCodec.create(getGroupRank.in.message, { ranks: places, selfEntry: places[0] });
  ranks.onGroupRank({ group: KNOCKOUT, answer: ranking });
  ranks.onSelectionRank(ranking);

  const seasons = [SEASON - 2, SEASON - 1].map(season => ({
    season,
    seats: [1, 2, 3].map(rankNo => ({ rankNo, roleId: playerAt(rankNo).roleId, likeNum: 1288 >> rankNo })),
  }));
  champions.onSeasonHistory(ProtoCodec.create(getSeasonHistory.in.message, { seasons, players }));

  const option = ({ roleId }: Player, betRate: number) => ({ roleId, betRate, rankNo: 1, popularity: 5 * betRate });
  const betMatch = (stage: HighPVPStageType, n: number) => {
    const [challenger, beChallenger] = sidesOf(stage, n);
    const options = { [challenger.roleId]: option(challenger, 150), [beChallenger.roleId]: option(beChallenger, 250) };
    return { uuid: `${stage}-${n}`, match: { ...matchAt(stage, n), challenger, beChallenger }, options };
  };
  const evening = [betMatch(Top8, 1), betMatch(Top8, 5)];
  const history = [
    { stage: Top16, betInfo: betMatch(Top16, 3), bets: { 1: 30 }, winChip: 45 },
    { stage: Top32, betInfo: betMatch(Top32, 7), bets: { 1: 30 }, winChip: 0 },
  ];
  const staked = { [sidesOf(Top8, 1)[1].roleId]: 30 };
  const betInfo = { stage: Top8, matches: evening, info: { betChip: 50, bets: staked, history } };
  bets.onBetInfo(ProtoCodec.create(getBetInfo.in.message, betInfo));

  const givers = [players[2]!, players[5]!];
  const packets = { packetIds: givers.map(({ roleId }) => roleId), players: givers };
  redPackets.onRedPackets(ProtoCodec.create(getRedPackets.in.message, packets));
}
