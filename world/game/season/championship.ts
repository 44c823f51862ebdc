import type { Thing } from '../../../src/bag/item/ItemTable';
import { EntityType } from '../../../src/data/EntityType';
import { RankType } from '../../../src/data/RankType';
import { HighPVPStageType, seasonNo, stageAt } from '../../../src/season/championship/championshipClock';
import { HighPVPMsg, KNOCKOUT } from '../../../src/season/championship/HighPVPMsg';
import { HighPVPRedBagTable, redPacketThings } from '../../../src/season/championship/HighPVPRedBagTable';
import { now } from '../../clock';
import { filled } from '../../tables/filled';
import { Adventure } from '../adventure/adventure';
import { briefOf } from '../briefs';
import { playerOf } from '../neighbours';
import { placesOf } from '../rankings';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { world } from '../server/world';
import { pays, settles } from '../settlements';
import { give } from '../things';
import { Bets, offered, rateOf, uuidOf } from './championshipBets';
import type { ChampionshipMatch } from './championshipMatch';
import { briefs, detailsOf, rankingOf, resultsOf, sidesOf } from './championshipRecords';
import { Championship, rivalOf } from './championshipSeasons';
import { ChampionshipTeams } from './championshipTeams';
import type { Tournament } from './championshipTournament';

const { Group, Top8 } = HighPVPStageType;

const REFUSED = { err: 1 };
/** Of the ranking between two seasons. */
const SELECTED = 30;
const MOST_HIDDEN = 2;
/** Whoever has passed it finds the championship open: see `FunctionOpenTable`. */
const OPEN_STAGE = 40;
const CHIP = 30000300;
const thanks: Thing[] = [[EntityType.Currency, 1, 20]];

const championship = () => world.get(Championship);

/** Every second week there is none. */
settles(RankType.HighPvpRank, {
  name: '决战九霄',
  each: 'week',
  placeOf: player => championship().current?.ranks.find(each => each.player === player)?.rank ?? 0,
});

// ---------------------------------------------------------------- what a player does there

class OwnChampionship {
  /** Champions whom the player likes, by season. */
  readonly likes = new Map<number, Set<number>>();
  /** By season. */
  private readonly bets = new Map<Tournament, Bets>();
  /** Red packets, by season and giver. */
  readonly opened = new Set<string>();

  betsIn(tournament: Tournament): Bets {
    const bets = this.bets.get(tournament) ?? new Bets();
    this.bets.set(tournament, bets);
    return bets;
  }

  get likeRecords() {
    return [...this.likes].map(([season, roleIds]) => ({
      season,
      likes: Object.fromEntries([...roleIds].map(roleId => [roleId, 1])),
    }));
  }
}

const likeNum = (season: number, { roleId }: Player, by: Player) =>
  10 + ((roleId * 7) % 90) + Number(by.get(OwnChampionship).likes.get(season)?.has(roleId) ?? false);

/** Whoever has bet can take their chips to the shop when the season is over. */
pays('week', player => {
  const { current } = championship();
  const bets = current && player.get(OwnChampionship).betsIn(current);
  if (!bets?.history.length) return undefined;
  const text = '本届竞猜已结束，剩余筹码已为你兑出，可前往天命商店兑换珍宝。';
  return { title: '竞猜筹码', text, things: [[EntityType.Item, CHIP, bets.chips]] };
});

// ---------------------------------------------------------------- red packets

/** From the best sixteen on, each evening from two others. Who hasn't got as far as the championship gets none. */
function packetsFor(player: Player) {
  const stage = stageAt(now()) ?? 0;
  if (stage < Top8 || player.get(Adventure).stage <= OPEN_STAGE) return [];
  const season = seasonNo(now());
  const { opened } = player.get(OwnChampionship);
  return [0, 1].map(i => {
    const giver = rivalOf(season, 2 * stage + i);
    const id = `${season} ${giver.roleId}`;
    return { giver, id, isOpened: opened.has(id) };
  });
}

function leftFor(player: Player) {
  const packets = packetsFor(player);
  const givers = packets.filter(({ isOpened }) => !isOpened).map(({ giver }) => giver);
  return { packetIds: givers.map(({ roleId }) => roleId), players: briefs(givers) };
}

export const championshipService = answers(HighPVPMsg, {
  getInfo(_request, player) {
    championship().enter(player);
    const { current } = championship();
    const own = player.get(OwnChampionship);
    const groupId = current?.groupOf(player) ?? 0;
    return {
      season: seasonNo(now()),
      groupId,
      selfStage: groupId ? (current!.pathOf(player).at(-1)?.place.stage ?? Group) : 0,
      score: groupId ? current!.groupRanks(groupId).find(each => each.player === player)!.score : 0,
      likeRecords: own.likeRecords,
      teamIds: player.get(ChampionshipTeams).hidden,
    };
  },

  /** All matches that somebody has had so far: in their group, or else in the knockout. */
  getRecords({ roleId, stage }) {
    const { current } = championship();
    const asked = playerOf(roleId);
    const group = current?.groupOf(asked);
    if (!current || !group) return {};
    const matches =
      stage === Group ? current.groupMatches(group).filter(match => match.has(asked)) : current.pathOf(asked);
    const stages = [...new Set(matches.map(({ place }) => place.stage))].map(each => ({
      stage: each,
      records: matches
        .filter(({ place }) => place.stage === each)
        .map(match => ({ ...sidesOf(match), ...detailsOf(match) })),
    }));
    const players = new Set(matches.flatMap(({ players }) => players));
    const standings = stage === Group ? current.groupRanks(group) : current.ranks;
    const shown = standings.filter(({ player }) => players.has(player));
    const playerRanks = Object.fromEntries(shown.map(({ player, rank }) => [player.roleId, rank]));
    return { stages, players: briefs(players), playerRanks };
  },

  getSchedule() {
    const { current } = championship();
    const stages = current?.knockoutStages ?? [];
    if (!current || !stages.length) return {};
    const records = (stage: HighPVPStageType) =>
      current.matchesOf(stage).map(match => ({ ...sidesOf(match), ...resultsOf(match) }));
    return {
      schedules: [{ stages: stages.map(stage => ({ stage, records: records(stage) })) }],
      players: briefs(current.players),
    };
  },

  getGroupRank({ groupId }, player) {
    const { current } = championship();
    if (!current) return {};
    return rankingOf(groupId === KNOCKOUT ? current.ranks : current.groupRanks(groupId), player);
  },

  // ---------------------------------------------------------------- bets

  getBetInfo(_request, player) {
    const { current } = championship();
    const stage = current?.knockoutStages.at(-1);
    if (!current || !stage) return { info: {} };
    const ranks = new Map(current.ranks.map(({ player, rank }) => [player, rank]));
    const betMatch = (match: ChampionshipMatch) => ({
      uuid: uuidOf(match),
      match: {
        ...detailsOf(match),
        challenger: briefOf(match.players[0].roleId),
        beChallenger: briefOf(match.players[1].roleId),
      },
      options: Object.fromEntries(
        match.players.map(each => {
          const betRate = rateOf(match, each);
          return [
            each.roleId,
            { roleId: each.roleId, rankNo: ranks.get(each), betRate, popularity: Math.round(1e5 / betRate) },
          ];
        }),
      ),
    });
    const bets = player.get(OwnChampionship).betsIn(current);
    return {
      stage,
      matches: offered(current).map(betMatch),
      info: {
        betChip: bets.chips,
        bets: Object.fromEntries(bets.today.map(({ on, chip }) => [on.roleId, chip])),
        history: bets.history.map(({ match, on, chip, winChip }) => ({
          bets: { [on.roleId]: chip },
          betInfo: betMatch(match),
          stage: match.place.stage,
          winChip,
        })),
      },
    };
  },
  bet({ uuid, roleId, chip }, player) {
    const { current } = championship();
    const match = current && offered(current).find(each => uuidOf(each) === uuid);
    const on = match?.players.find(each => each.roleId === roleId);
    const bets = current && player.get(OwnChampionship).betsIn(current);
    return match && on && bets?.place(match, on, chip) ? { betChip: bets.chips } : REFUSED;
  },

  // ---------------------------------------------------------------- champions

  getSeasonHistory(_request, player) {
    const past = [seasonNo(now()) - 2, seasonNo(now()) - 1];
    const champions = past.map(season => ({ season, players: championship().championsOf(season) }));
    return {
      seasons: champions.map(({ season, players }) => ({
        season,
        seats: players.map((each, i) => ({
          rankNo: i + 1,
          roleId: each.roleId,
          likeNum: likeNum(season, each, player),
        })),
      })),
      players: briefs(champions.flatMap(({ players }) => players)),
    };
  },
  /** Each champion of the latest season once. */
  like({ roleId, season }, player) {
    const champion = championship()
      .championsOf(season)
      .find(each => each.roleId === roleId);
    const own = player.get(OwnChampionship);
    const likes = own.likes.get(season) ?? new Set();
    if (season !== seasonNo(now()) - 1 || !champion || likes.has(roleId)) return REFUSED;
    own.likes.set(season, likes.add(roleId));
    const { likeRecords } = own;
    return { likeNums: { [roleId]: likeNum(season, champion, player) }, likeRecords, reward: give(player, thanks) };
  },

  /** By the arena between servers. */
  getSelectionRank(_request, player) {
    const places = placesOf(RankType.CrossDuelRank).map(({ player, rank, key }) => ({ player, rank, score: key }));
    const { ranks, selfEntry } = rankingOf(places.slice(0, SELECTED), player);
    return { ranks, selfEntry };
  },

  // ---------------------------------------------------------------- red packets

  getRedPackets: (_request, player) => ({ ...leftFor(player), packetTotal: packetsFor(player).length }),
  claimRedPacket({ roleId }, player) {
    const packet = packetsFor(player).find(({ giver, isOpened }) => giver.roleId === roleId && !isOpened);
    if (!packet) return REFUSED;
    player.get(OwnChampionship).opened.add(packet.id);
    filled(HighPVPRedBagTable);
    const things = redPacketThings();
    return { ...leftFor(player), reward: give(player, [things[roleId % things.length]!]) };
  },

  setHiddenTeams({ teamIds = [] }, player) {
    if (teamIds.length > MOST_HIDDEN) return REFUSED;
    player.get(ChampionshipTeams).hidden = teamIds;
    return { teamIds };
  },
});
