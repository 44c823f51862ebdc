import type { Thing } from '../../../src/bag/item/ItemTable';
import { BattleResult } from '../../../src/data/BattleEnum';
import { BattleType } from '../../../src/data/BattleType';
import { EATYE } from '../../../src/data/EATYE';
import { EntityType } from '../../../src/data/EntityType';
import { FeatureId } from '../../../src/data/FeatureId';
import { RankType } from '../../../src/data/RankType';
import { QualifyingMsg } from '../../../src/season/war/QualifyingMsg';
import {
  QualifyingDailyRewardTable,
  QualifyingTierRewardTable,
  QualifyingTierTable,
} from '../../../src/season/war/qualifyingTables';
import { incomeAfter } from '../../../src/season/war/seasonWarRules';
import { now } from '../../clock';
import { filled, settingOf, thingsIn } from '../../tables/filled';
import { offer } from '../activity/activity';
import { battleOf, showBattle, teamOf } from '../battle/battles';
import { Formations } from '../battle/formations';
import { briefOf } from '../briefs';
import { playerOf } from '../neighbours';
import { PlayerRole } from '../player/role';
import { purchasePrice } from '../prices';
import { placesOf, ranked } from '../rankings';
import { answers, NOTHING_DUE } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { isSeasonOpen, standingOf, WarDay } from './seasonWarStanding';

const REFUSED = { err: 1 };
const AREAS = 3;
/** The nearest ones, of whom one is picked. */
const RIVALS = 3;

const prizes: Partial<Record<BattleResult, Thing[]>> = {
  [BattleResult.Win]: [
    [EntityType.Currency, 3, 10],
    [EntityType.Currency, 2, 5000],
  ],
};
const consolation: Thing[] = [
  [EntityType.Currency, 3, 4],
  [EntityType.Currency, 2, 1000],
];

/** Of all days. */
class ThumbsUps {
  count = 0;
}

ranked(
  RankType.QualifyingRank,
  player => standingOf(player).score,
  player => ({ tierLevel: standingOf(player).level }),
);

/** It also stands among the activities. */
offer(EATYE.Act347, { config: {}, dataOf: () => ({}) });

// ---------------------------------------------------------------- the zones

const areaOf = ({ roleId }: Player) => 1 + (roleId % AREAS);

/** Highest tier first. */
function areaPlaces(area: number) {
  const members = placesOf(RankType.QualifyingRank).filter(({ player }) => areaOf(player) === area);
  return members
    .sort((a, b) => standingOf(b.player).level - standingOf(a.player).level)
    .map(({ player }, i) => ({ player, rank: i + 1 }));
}

function areaRanks(area: number, self: Player) {
  const places = areaPlaces(area);
  const rowOf = ({ player, rank }: (typeof places)[number]) => ({
    rank,
    key: standingOf(player).level,
    playerBaseInfo: briefOf(player.roleId),
  });
  const own = places.find(({ player }) => player === self);
  const thumbsUpCounts = Object.fromEntries(
    places.flatMap(({ player }) => {
      const { count } = player.get(ThumbsUps);
      return count ? [[player.roleId, count]] : [];
    }),
  );
  return { ranks: places.map(rowOf), selfEntry: own && rowOf(own), thumbsUpCounts };
}

function infoOf(player: Player) {
  const { level, hLevel, score, incomeTime, records, tierRewardIds, promoteResults } = standingOf(player);
  const { thumbsUps: _, ...day } = player.today(WarDay);
  const cRank = areaPlaces(areaOf(player)).find(place => place.player === player)?.rank;
  return { level, hLevel, score, incomeTime, records, tierRewardIds, promoteResults, ...day, cRank };
}

// ---------------------------------------------------------------- battles

/** One of those who stand nearest, each time another. */
function rivalOf(player: Player): Player {
  const { level } = standingOf(player);
  const distance = (other: Player) => Math.abs(standingOf(other).level - level);
  const others = placesOf(RankType.QualifyingRank).flatMap(place => (place.player === player ? [] : place.player));
  const near = others.sort((a, b) => distance(a) - distance(b)).slice(0, RIVALS);
  return near[player.today(WarDay).todayChallenges % near.length]!;
}

const heroesOf = (player: Player) => player.get(Formations).heroesOf(FeatureId.Qualifying);

/** As the other one sees them. */
const lineupOf = (player: Player) =>
  heroesOf(player).map(({ code, level, pos, starLevel: star, fightCap: power }) => ({ code, level, pos, star, power }));

/** The report tells at which tiers they met, and the battle brings the reward. */
function challenge(player: Player) {
  const rival = rivalOf(player);
  const [attackerScore, defenderScore] = [player, rival].map(side =>
    JSON.stringify({ tierLv: standingOf(side).level }),
  ) as [string, string];
  const battle = battleOf(BattleType.Qualifying, teamOf(player, heroesOf(player)), teamOf(rival, heroesOf(rival)));
  const record = {
    battleTime: now(),
    battleResult: battle.battleResult,
    battleUuid: battle.battleData.uuid,
    attacker: briefOf(player.roleId),
    attackerScore,
    attackerHeroes: lineupOf(player),
    defender: briefOf(rival.roleId),
    defenderScore,
    defenderHeroes: lineupOf(rival),
  };
  const standing = standingOf(player);
  standing.play(battle.battleResult === BattleResult.Win);
  standing.note(record);
  showBattle(player, { ...battle, reward: give(player, prizes[battle.battleResult] ?? consolation) });
  return record;
}

// ---------------------------------------------------------------- what players ask for

export const seasonWar = answers(QualifyingMsg, {
  getInfo: (_request, player) => ({
    areaId: areaOf(player),
    areas: AREAS,
    player: infoOf(player),
    thumbsUpMap: player.today(WarDay).thumbsUps,
  }),
  claimDailyReward({ code }, player) {
    const { dailyRewardIds, todayChallenges } = player.today(WarDay);
    const row = filled(QualifyingDailyRewardTable).get(code);
    if (!row || todayChallenges < row.key || dailyRewardIds.includes(code)) return REFUSED;
    dailyRewardIds.push(code);
    return { player: infoOf(player), reward: give(player, thingsIn(QualifyingDailyRewardTable, code, 'reward')) };
  },
  claimTierReward({ code }, player) {
    const { tierRewardIds, hLevel } = standingOf(player);
    const row = filled(QualifyingTierRewardTable).get(code);
    if (!row || hLevel < row.key || tierRewardIds.includes(code)) return REFUSED;
    tierRewardIds.push(code);
    return { player: infoOf(player), reward: give(player, thingsIn(QualifyingTierRewardTable, code, 'reward')) };
  },
  buyChallenges({ count }, player) {
    const day = player.today(WarDay);
    const isTooMuch = day.boughtChallenges + count > player.get(PlayerRole).privileges.seasonCount;
    const cost = isTooMuch
      ? undefined
      : charge(player, purchasePrice(FeatureId.Qualifying, day.boughtChallenges, count));
    if (!cost) return REFUSED;
    day.boughtChallenges += count;
    day.leftChallenges += count;
    return { player: infoOf(player), cost };
  },
  challenge(_request, player) {
    const day = player.today(WarDay);
    if (!day.leftChallenges || !isSeasonOpen()) return REFUSED;
    const record = challenge(player);
    day.leftChallenges--;
    day.todayChallenges++;
    return { record };
  },
  /** For whole periods: what is left of the time goes on. */
  claimIncome(_request, player) {
    const standing = standingOf(player);
    const { tier } = standing;
    const income = tier && incomeAfter(now() - standing.incomeTime, tier);
    if (!income?.periods) return NOTHING_DUE;
    standing.incomeTime = now() - (income.seconds % tier!.incomePeriod);
    const things = thingsIn(QualifyingTierTable, tier!.code, 'incomeReward');
    return { player: infoOf(player), reward: give(player, things, income.periods) };
  },
  getRobot: ({ robotId }) => {
    const robot = playerOf(robotId);
    return { robot: { role: briefOf(robotId), heroes: heroesOf(robot) } };
  },
  getAreaRanks: ({ areaId }, player) => areaRanks(areaId, player),
  giveThumbsUp({ roleId }, player) {
    const { thumbsUps } = player.today(WarDay);
    const [limit = 0] = settingOf<number[]>('QualifyingThumbsUpLimit');
    if (thumbsUps[roleId] || Object.keys(thumbsUps).length >= limit) return REFUSED;
    thumbsUps[roleId] = 1;
    const count = ++playerOf(roleId).get(ThumbsUps).count;
    const reward = give(player, [[EntityType.Currency, 2, 1000]]);
    return { thumbsUpCounts: { [roleId]: count }, thumbsUpMap: thumbsUps, reward };
  },
});

// ---------------------------------------------------------------- what testers can do

export const addWarChallenges = (player: Player, num: number): void =>
  void (player.today(WarDay).leftChallenges += num);
export const setTierLevel = (player: Player, level: number): void => standingOf(player).goTo(level);
