import { TimeMgr } from '../core/time/TimeMgr';
import { BattleResult } from '../data/BattleEnum';
import { GuildPosition } from '../guild/GuildEnum';
import { GuildModule } from '../guild/GuildModule';
import { GuildInfo, SelfMember } from '../guild/GuildMsg';
import { sampleGuilds } from '../guild/sampleGuild';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { GuildBrief } from '../net/records/GuildBrief';
import { RoleModule } from '../player/RoleModule';
import { GuildWarPhase, type LaneType, lanes } from './GuildWarConst';
import { GuildWarModule } from './GuildWarModule';
import {
  SEnrollRecord,
  SGuildFigure,
  SLaneResult,
  SRocketInfo,
  SRound,
  SRoundMatch,
  SWarInfo,
  SWarSide,
} from './GuildWarMsg';

const { Win, Lose, Draw } = BattleResult;
const { Match, Adjust, Battle, Relax } = GuildWarPhase;

const [own, rival] = sampleGuilds as [(typeof sampleGuilds)[0], (typeof sampleGuilds)[0]];
const names = ['云中客', '逍遥散人', '一个名字特别特别长的玩家', '听雨'];

const heroCodes = [41000401, 41000409, 41000801, 41000802, 41000901];
const heroes = (first: number) =>
  heroCodes.map((_, i) => ({ code: heroCodes[(first + i) % 5], level: 40 + i, pos: i + 1, star: 4, power: 12_345 }));

/** Ids go by guild and lane: 110, 111 … stand on the own top lane. */
const idOf = (guild: number, lane: LaneType, i: number) => 100 * guild + 10 * lane + i;

/** Four, three and two. The player stands second on the middle lane. */
const routes = (guild: number) =>
  lanes.map(index => ({
    index,
    units: Array.from({ length: 5 - index }, (_, i) => ({
      role: {
        roleId: guild === 1 && index === 2 && i === 1 ? RoleModule.Ins.info?.roleId : idOf(guild, index, i),
        name: names[(guild + index + i) % names.length],
        level: 90 - 3 * i,
        power: 1_234_567 - 100_000 * i,
        avatar: `hero/head_${1001 + 5 * guild + index + i}`,
        serverName: '青云',
      },
      heroes: heroes(index + i),
    })),
  }));

/** The phases last ten minutes each, and the asked one began half a minute ago. */
function schedule(current: number, phase: GuildWarPhase) {
  const first = TimeMgr.Ins.serverTime() - 30 - 600 * (6 * (current - 1) + phase - Match);
  return Array.from({ length: 7 }, (_, i) =>
    ProtoCodec.create(SRound, {
      round: i + 1,
      sInfos: Array.from({ length: Relax - Match + 1 }, (_, j) => {
        const startDt = first + 600 * (6 * i + j);
        return { status: Match + j, startDt, endDt: startDt + 600 };
      }),
    }),
  );
}

/** The top lane is won, on the middle one a fight has just ended, and on the last one the first is to come. */
function laneResults() {
  const now = TimeMgr.Ins.serverTime();
  const fight = (lane: LaneType, i: number, time: number, battleResult: BattleResult) => {
    const [attackerId, defenderId] = [idOf(1, lane, i), idOf(2, lane, 0)];
    const hp = { attackerHp: battleResult === Win ? 64 : 0, defenderHp: battleResult === Win ? 0 : 38, showHp: 1 };
    return { attackerId, defenderId, time: now + time, battleResult, battleUuid: `${lane}-${i}`, ...hp };
  };
  return [
    { index: 1, records: [fight(1, 0, -20, Lose), fight(1, 1, -10, Win)], battleResult: Win },
    { index: 2, records: [fight(2, 0, -3, Lose), fight(2, 2, 3600, Win)], battleResult: Lose },
    { index: 3, records: [fight(3, 0, 3600, Win)], battleResult: Draw },
  ].map(lane => ProtoCodec.create(SLaneResult, lane));
}

interface Options {
  phase?: GuildWarPhase;
  round?: number;
  position?: GuildPosition;
}

/** For previews and tests without a world: the player's guild is in the midst of a war. */
export function sampleWar({ phase = Adjust, round = 2, position = GuildPosition.Master }: Options = {}): undefined {
  const war = GuildWarModule.Ins;
  GuildModule.Ins.setSelfMember(ProtoCodec.create(SelfMember, { guildId: own.id, position }));
  GuildModule.Ins.setGuildInfo(ProtoCodec.create(GuildInfo, { guild: { ...own, num: 12 }, enrollFigure: 10 }));
  war.setRounds(schedule(round, phase));
  const { startDt } = war.getRound(1)!.sInfos![0]!;
  const { endDt } = war.getRound(7)!.sInfos!.at(-1)!;
  war.setWarInfo(ProtoCodec.create(SWarInfo, { id: 3, startDt, endDt }));
  war.guildFigure = ProtoCodec.create(SGuildFigure, { memberNum: 12, power: own.power, figure: 10 });
  war.setEnrollRecord(ProtoCodec.create(SEnrollRecord, { dt: startDt, guildId: own.id }));
  war.setZmInfo(ProtoCodec.create(SRocketInfo, { zmCount: 1 }));
  war.setDivision(
    sampleGuilds.map(guild => ProtoCodec.create(GuildBrief, guild)),
    Array.from({ length: round }, (_, i) =>
      ProtoCodec.create(SRoundMatch, {
        round: i + 1,
        matches: [0, 2, 4, 6, 8].map(j => ({
          left: { guildId: j + 1, score: 2, wScore: 3 },
          right: j < 8 ? { guildId: j + 2, score: 1 } : undefined,
          battleResult: j < 8 ? Win : Draw,
        })),
      }),
    ),
  );
  if (phase > Match) war.setEnemy(ProtoCodec.create(SWarSide, { guild: rival, routes: routes(2) }));
  war.setSelf(ProtoCodec.create(SWarSide, { guild: own, routes: routes(1), enrolled: true }));
  if (phase >= Battle) war.setLaneResults(laneResults());
  return undefined;
}
