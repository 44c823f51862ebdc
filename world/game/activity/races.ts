import {
  type ItemRaceConfig,
  type RaceConfig,
  type RaceUse,
  supplyOf,
} from '../../../src/activity/festival/race/races';
import { raceGifts, raceItems, sampleItemRace, sampleRace } from '../../../src/activity/festival/race/sampleRaces';
import type { ActRank, ActRanks } from '../../../src/activity/popups/actRanks';
import { EATYE } from '../../../src/data/EATYE';
import { EntityType } from '../../../src/data/EntityType';
import { RankType } from '../../../src/data/RankType';
import { now } from '../../clock';
import { briefOf } from '../briefs';
import { type Guild, Membership } from '../guild/Guilds';
import { isPlayed, neighbours, playerOf } from '../neighbours';
import { placeOf, ranked, rankedGuilds } from '../rankings';
import { everybody, type Player } from '../server/Player';
import { settles } from '../settlements';
import { charge, give, summed } from '../things';
import { offer, period, tellData } from './activity';
import { thisRound } from './Taken';

type Race = keyof typeof raceItems;

/** What one item brings, and what the slowest neighbour makes in an hour. */
const paces: Readonly<Record<Race, readonly [step: number, perHour: number]>> = {
  23: [30, 2],
  1023: [1, 0.06],
  368: [25, 2],
};

/** So many items the player has used. */
const USED = 0;

/** Metres or chickens. The neighbours move on by themselves, each faster than the one before, and others for their guild. */
function wayOf(race: Race, { roleId }: Player): number {
  const [step, perHour] = paces[race];
  if (isPlayed(roleId)) return step * thisRound(playerOf(roleId)).times(race, USED);
  const speed = perHour * Math.max(1, neighbours.indexOf(roleId) + 1);
  return Math.floor(((now() - period().startDt) / 3600) * speed);
}

const rankedBy = (players: readonly Player[], keyOf: (player: Player) => number): ActRank[] =>
  players
    .map(player => ({ player, key: keyOf(player) }))
    .filter(({ key }) => key > 0)
    .sort((a, b) => b.key - a.key)
    .map(({ player, key }, i) => {
      const { name, serverNo, skinId } = briefOf(player.roleId);
      return { playerBrief: { roleId: player.roleId, name, serverNo, skinId }, rankNo: i + 1, key };
    });

const racers = () => [...neighbours.map(playerOf), ...everybody().filter(({ roleId }) => isPlayed(roleId))];
const dataOf = (race: Race): ActRanks => ({ ranks: rankedBy(racers(), player => wayOf(race, player)) });

function use(race: Race, player: Player, { num }: RaceUse) {
  const cost = charge(player, [[EntityType.Item, raceItems[race], 1]], num);
  if (!cost) return undefined;
  const used = thisRound(player).times(race, USED);
  thisRound(player).add(race, USED, num);
  const gifts = Array.from({ length: num }, (_, i) => raceGifts[(used + i) % raceGifts.length]!);
  return { cost, reward: give(player, summed(gifts)) };
}

// ---------------------------------------------------------------- with glory for the guild

const membersOf = (guild: Guild | undefined) => [...(guild?.members.keys() ?? [])].map(playerOf);

for (const race of [EATYE.Act23, EATYE.Act1023] as const) {
  offer<RaceConfig, ActRanks>(race, {
    config: sampleRace,
    dataOf: () => dataOf(race),
    ranks: player => rankedBy(membersOf(player.get(Membership).guild), member => wayOf(race, member)),
  });
  offer<readonly [item: number], object, RaceUse>(supplyOf(race), {
    config: [raceItems[race]],
    dataOf: () => ({}),
    act(player, request) {
      const outcome = use(race, player, request);
      if (outcome) tellData(race, player);
      return outcome;
    },
  });
}

rankedGuilds(RankType.RaceGloryRank, (guild, race) =>
  membersOf(guild).reduce((sum, player) => sum + wayOf(race as Race, player), 0),
);

const [, guildTiers, playerTiers] = sampleRace;
for (const [race, rankType, name, [, tiers]] of [
  [EATYE.Act23, RankType.RaceDistanceRank, '万里疾驰里程榜', playerTiers],
  [EATYE.Act23, RankType.RaceGloryRank, '万里疾驰荣耀榜', guildTiers],
  [EATYE.Act1023, RankType.RaceDistanceRank, '烤鸡大赛烤鸡榜', playerTiers],
  [EATYE.Act1023, RankType.RaceGloryRank, '烤鸡大赛荣耀榜', guildTiers],
] as const) {
  settles(rankType, {
    name,
    each: 'round',
    placeOf: player => placeOf(rankType, player, race),
    prizeAt: place => tiers.find(([first, last]) => first <= place && place <= last)?.[2] ?? [],
  });
}

// ---------------------------------------------------------------- with a gift on each step

offer<ItemRaceConfig, ActRanks, RaceUse>(EATYE.Act368, {
  config: sampleItemRace,
  dataOf: () => dataOf(EATYE.Act368),
  act: (player, request) => use(EATYE.Act368, player, request),
});

const racerWay = (race: Race, player: Player) => (racers().includes(player) ? wayOf(race, player) : 0);
ranked(RankType.RaceDistanceRank, (player, race) => racerWay(race as Race, player));
ranked(RankType.BoardDistanceRank, player => racerWay(EATYE.Act368, player));
