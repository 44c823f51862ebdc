import { RankType } from '../../../src/data/RankType';
import { GuildPosition } from '../../../src/guild/GuildEnum';
import { GuildWarPhase, type LaneType, lanes } from '../../../src/guildWar/GuildWarConst';
import { GuildWarMsg } from '../../../src/guildWar/GuildWarMsg';
import { RankTrend } from '../../../src/guildWar/RankTrend';
import { now } from '../../clock';
import { settingOf } from '../../tables/filled';
import { type Guild, Guilds, Membership } from '../guild/Guilds';
import { playerOf } from '../neighbours';
import { ranked, rankedGuilds, strengthOf } from '../rankings';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { world } from '../server/world';
import { type GuildWar, GuildWars, type WarRound } from './GuildWars';
import type { WarLineup } from './WarLineup';
import type { WarMatch } from './WarMatch';
import { hasPlayers, payRound, payWar } from './warPrizes';

const { Match, Adjust, Lock, Battle } = GuildWarPhase;

/** In the client's table of errors. */
const REFUSED = { err: 1 };
const FORBIDDEN = { err: 11204 };
const FULL = { err: 11501 };
const BYE = { err: 11502 };
const TOO_SOON = { err: 11205 };
const NOT_MATCHED = 11545;

/** Players of a round who are named for their victories. */
const MOST_BEST = 3;

/** When a player last signed up, and with which guild. */
class SignUp {
  record?: { dt: number; guildId: number };
}

const guildOf = (player: Player) => player.get(Membership).guild;
const isOfficer = (player: Player) => player.get(Membership).position >= GuildPosition.ViceMaster;

/** The war now: whoever asks finds the players' line-ups locked and their rewards sent, as its time has it. */
function currentWar(): GuildWar {
  const wars = world.get(GuildWars);
  if (wars.ended) payWar(wars.ended);
  const war = wars.current;
  const own = ({ matches }: WarRound) => matches.flatMap(({ lineups }) => lineups).filter(hasPlayers);
  if (war.round.has(Lock)) for (const lineup of own(war.round)) lineup.lock();
  for (const round of war.finished) payRound(round);
  return war;
}

// ---------------------------------------------------------------- what a guild sees

const sideOf = (lineup: WarLineup | undefined, war: GuildWar, showsRoutes = true) =>
  lineup && {
    guild: lineup.guild.brief,
    routes: showsRoutes ? lineup.routes : undefined,
    score: war.pointsOf(lineup.guild),
  };

/** The player's own side. A guild that doesn't take part has nobody on its lanes. */
function selfOf(player: Player, war = currentWar()) {
  const guild = guildOf(player);
  const lineup = war.round.matchOf(guild)?.of(guild);
  if (!lineup) return guild && { guild: guild.brief, routes: lanes.map(index => ({ index })) };
  return { ...sideOf(lineup, war), enrolled: lineup.laneOf(player) !== undefined };
}

function rocketOf(guild: Guild, war: GuildWar) {
  const { used = 0, round, seen } = war.rockets.get(guild) ?? {};
  return { zmCount: used, route: seen && round === war.round.times.round ? [seen] : [] };
}

/** Whom a member's doings concern. */
function tellOthers(player: Player): void {
  for (const member of guildOf(player)?.players ?? [])
    if (member !== player) member.push(GuildWarMsg, 'selfPush', { self: selfOf(member) });
}

const waiting = (match: WarMatch, lineup: WarLineup) =>
  match.lanesFor(lineup.guild).map(({ index, records }) => {
    const fought = new Set(records.flatMap(({ attackerId, defenderId }) => [attackerId, defenderId]));
    return lineup.fighters(index).filter(({ player }) => !fought.has(player.roleId)).length;
  });

const rolesIn = ({ lineups }: WarMatch) =>
  lineups.flatMap(lineup => lanes.flatMap(lane => lineup.fighters(lane).map(({ role }) => role)));

const scoreOf = (match: WarMatch, { guild }: WarLineup, war: GuildWar, round: WarRound) => {
  if (!round.has(Battle)) return { guildId: guild.id };
  const [score, wScore] = [match.scoreOf(guild), match.pointsOf(guild)];
  return { guildId: guild.id, score, wScore, rankNo: war.placeOf(guild, round.times.round) };
};

/** The guild that asks stands on the left, if it is one of the two. */
function matchFor(guild: Guild | undefined, match: WarMatch, war: GuildWar, round: WarRound) {
  const left = match.of(guild) ?? match.left;
  const right = match.against(left.guild);
  return {
    left: scoreOf(match, left, war, round),
    right: right && scoreOf(match, right, war, round),
    battleResult: round.has(Battle) ? match.resultOf(left.guild) : undefined,
  };
}

// ---------------------------------------------------------------- line-ups

/** What the player's guild can still change. */
function openLineup(player: Player): WarLineup | undefined {
  const { round } = currentWar();
  const guild = guildOf(player);
  return round.has(Adjust) && !round.has(Lock) ? round.matchOf(guild)?.of(guild) : undefined;
}

/** Officers move everybody, the others themselves. */
function moved(player: Player, roleId: number, move: (lineup: WarLineup, member: Player) => boolean) {
  const lineup = openLineup(player);
  const member = playerOf(roleId);
  if (!lineup?.laneOf(member)) return REFUSED;
  if (member !== player && !isOfficer(player)) return FORBIDDEN;
  if (!move(lineup, member)) return FULL;
  tellOthers(player);
  return { self: selfOf(player) };
}

/** For testers: all their members fight in this round. False when it is too late, or too early. */
export function enrollAll(guilds: readonly (Guild | undefined)[]): boolean {
  const { round } = currentWar();
  if (!round.has(Adjust) || round.has(Lock)) return false;
  for (const guild of guilds) {
    const lineup = round.matchOf(guild)?.of(guild);
    for (const member of lineup?.idle ?? []) lineup!.enroll(member);
  }
  return true;
}

// ---------------------------------------------------------------- rankings

const isWar = () => world.get(GuildWars).hasBegun;
const points = (guild: Guild) => (isWar() ? currentWar().pointsOf(guild) : 0);
/** Those who are made up have won before, too. */
const wins = (player: Player) => Math.floor(strengthOf(player) / 100) + (isWar() ? currentWar().winsOf(player) : 0);

/** Since the round before the last one. */
function trend(guild: Guild): string {
  const war = isWar() ? currentWar() : undefined;
  const rounds = war?.finished.length ?? 0;
  const risen = rounds > 1 ? war!.placeOf(guild, rounds - 1) - war!.placeOf(guild) : 0;
  if (!risen) return String(RankTrend.None);
  return String(risen > 0 ? RankTrend.Rise : RankTrend.Fall);
}

rankedGuilds(RankType.GuildWarScoreRank, points, { additionInfo: trend });
rankedGuilds(RankType.GuildWarRank, points, {
  err: () => (isWar() && currentWar().rounds[0]!.has(Match) ? 0 : NOT_MATCHED),
});
ranked(RankType.GuildWarKillRank, wins);
ranked(RankType.GuildWarPeakPersonalRank, wins);

// ---------------------------------------------------------------- the service

export const guildWar = answers(GuildWarMsg, {
  info(_request, player) {
    const guild = guildOf(player);
    if (!guild) return {};
    const war = currentWar();
    const { round, division, startDt, endDt } = war;
    const match = round.matchOf(guild);
    return {
      self: selfOf(player, war),
      enemy: match && round.has(Adjust) ? sideOf(match.against(guild), war, round.has(Lock)) : undefined,
      warInfo: {
        id: match ? 1 : 0,
        startDt,
        endDt,
        warType: division,
      },
      guildFigure: { memberNum: guild.members.size, power: guild.brief.power, figure: guild.activity },
      enrollRecord: player.get(SignUp).record,
      zmInfo: rocketOf(guild, war),
    };
  },
  schedule: () => ({ rounds: isWar() ? currentWar().rounds.map(({ times }) => times) : [] }),

  enroll(_request, player) {
    const lineup = openLineup(player);
    const signUp = player.get(SignUp);
    if (!lineup || lineup.laneOf(player)) return REFUSED;
    const { id } = lineup.guild;
    const { record } = signUp;
    if (record && record.guildId !== id && record.dt + settingOf('GuildWarJoinCd') > now()) return TOO_SOON;
    lineup.enroll(player);
    if (!lineup.laneOf(player)) return FULL;
    signUp.record = { dt: now(), guildId: id };
    tellOthers(player);
    return { self: selfOf(player), enrollRecord: signUp.record };
  },
  dispatch: ({ roleId, index }, player) =>
    moved(player, roleId, (lineup, member) => {
      if (lineup.isFull(index)) return false;
      lineup.move(member, index);
      return true;
    }),
  reorder: ({ roleId, position }, player) =>
    moved(player, roleId, (lineup, member) => {
      lineup.move(member, lineup.laneOf(member)!, position - 1);
      return true;
    }),

  useRocket({ index }, player) {
    const war = currentWar();
    const guild = guildOf(player);
    if (!guild || !openLineup(player)) return REFUSED;
    const enemy = war.round.matchOf(guild)?.against(guild);
    if (!enemy) return BYE;
    if (!isOfficer(player)) return FORBIDDEN;
    const { zmCount, route } = rocketOf(guild, war);
    if (route.length || zmCount >= settingOf('GuildWarRocketNum')) return REFUSED;
    const num = enemy.routes.find(route => route.index === index)!.units.length;
    war.rockets.set(guild, { used: zmCount + 1, round: war.round.times.round, seen: { index, num } });
    const zmInfo = rocketOf(guild, war);
    for (const member of guild.players) member.afterAnswer(() => member.push(GuildWarMsg, 'rocketPush', { zmInfo }));
    return {};
  },

  laneResults(_request, player) {
    const guild = guildOf(player);
    const { round } = currentWar();
    const match = round.matchOf(guild);
    return guild && match && round.has(Battle) ? { records: match.lanesFor(guild), roles: rolesIn(match) } : {};
  },
  divisionInfo(_request, player) {
    const guild = guildOf(player);
    const war = currentWar();
    return {
      guilds: war.guilds.map(({ brief }) => brief),
      roundMatches: war.rounds
        .filter(round => round.has(Adjust))
        .map(round => ({
          round: round.times.round,
          matches: round.matches.map(match => matchFor(guild, match, war, round)),
        })),
    };
  },
  matchLanes({ round: no, guildId }) {
    const war = currentWar();
    const round = war.rounds[no - 1];
    const guild = world.get(Guilds).find(guildId);
    const match = round?.matchOf(guild);
    if (!round?.has(Battle) || !guild || !match) return REFUSED;
    const side = (lineup: WarLineup | undefined) =>
      lineup && { ...sideOf(lineup, war), waitCounts: waiting(match, lineup) };
    return {
      left: side(match.of(guild)),
      right: side(match.against(guild)),
      records: match.lanesFor(guild),
      roles: rolesIn(match),
    };
  },
  roundMvp({ round: no, guildId }) {
    const round = currentWar().rounds[no - 1];
    const guild = world.get(Guilds).find(guildId);
    const match = round?.matchOf(guild);
    const lineup = match?.of(guild);
    if (!round?.has(Battle) || !match || !lineup) return {};
    const best = lanes
      .flatMap((lane: LaneType) => lineup.fighters(lane))
      .map(({ role, player }) => ({ role, wins: match.winsOf(player) }))
      .filter(({ wins }) => wins)
      .sort((a, b) => b.wins - a.wins);
    return { roles: best.slice(0, MOST_BEST).map(({ role }) => role) };
  },
});
