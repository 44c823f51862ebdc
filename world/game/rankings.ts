import { RankMsg } from '../../src/arena/rank/RankMsg';
import type { Thing } from '../../src/bag/item/ItemTable';
import { RankType } from '../../src/data/RankType';
import { RankRewardTable } from '../../src/ui/common/rank/RankRewardTable';
import { filled } from '../tables/filled';
import { Adventure } from './adventure/adventure';
import { briefOf } from './briefs';
import { type Guild, Guilds, Membership } from './guild/Guilds';
import { isPlayed, isStranger, neighbours, playerOf, strangers } from './neighbours';
import { PlayerRole } from './player/role';
import { answers } from './server/answers';
import { everybody, type Player } from './server/Player';
import { world } from './server/world';

/** Places that the server tells. */
const LENGTH = 200;

/** The neighbours and those behind them: whoever plays here finds themselves among them. */
const rivals: readonly number[] = Array.from({ length: 30 }, (_, i) => neighbours[0]! + i);

/** `subType` is the activity's id where several share a ranking. */
type KeyOf = (player: Player, subType: number) => number;

const compared = new Map<RankType, { keyOf: KeyOf; more?: (player: Player) => object }>();

/**
 * By what a ranking sorts the players; who has 0 is not in it. A feature names its own:
 *
 *     ranked(RankType.DemonTowerRank, player => player.get(DemonTower).floor);
 *
 * In others the rivals have something for their strength, and nobody who plays here has begun yet. `more` is what the
 * rows also tell, by default the power.
 */
export function ranked(rankType: RankType, keyOf: KeyOf, more?: (player: Player) => object): void {
  compared.set(rankType, { keyOf, more });
}

const powerOf = (player: Player) => player.get(PlayerRole).info.power;
const levelOf = (player: Player) => player.get(PlayerRole).info.level;
const stageOf = (player: Player) => player.get(Adventure).stage - 1;
/** Of those who are made up. */
export const strengthOf = (player: Player) => (rivals.includes(player.roleId) ? 10 * levelOf(player) : 0);

ranked(RankType.PowerRank, powerOf);
ranked(RankType.TotalPowerRank, powerOf);
ranked(RankType.LevelRank, levelOf);
ranked(RankType.AdventureStageRank, stageOf);
ranked(RankType.StageCountRank, stageOf);

interface Row {
  rank: number;
  key: number;
}

/** Where servers compete. */
const betweenServers: readonly RankType[] = [
  RankType.CrossDuelRank,
  RankType.CrossDuelPeakRank,
  RankType.QualifyingRank,
];

/** Best first. Equal ones are told apart by their power. */
export function placesOf(rankType: RankType, subType = 0): (Row & { player: Player })[] {
  const keyOf = compared.get(rankType)?.keyOf ?? strengthOf;
  const isOpen = betweenServers.includes(rankType);
  const played = everybody().filter(({ roleId }) => isPlayed(roleId));
  const players = new Set([...rivals.map(playerOf), ...(isOpen ? strangers.map(playerOf) : []), ...played]);
  return [...players]
    .filter(({ roleId }) => isOpen || !isStranger(roleId))
    .map(player => ({ player, key: keyOf(player, subType) }))
    .filter(({ key }) => key > 0)
    .sort((a, b) => b.key - a.key || powerOf(b.player) - powerOf(a.player))
    .map((row, i) => ({ ...row, rank: i + 1 }));
}

/** From 1; 0 for who isn't in it. Where guilds compete, that of the player's guild. */
export function placeOf(rankType: RankType, player: Player, subType = 0): number {
  const { guild } = player.get(Membership);
  const own = ofGuilds.includes(rankType)
    ? guildPlaces(rankType, subType).find(row => row.key > 0 && row.guild === guild)
    : placesOf(rankType, subType).find(row => row.player === player);
  return own?.rank ?? 0;
}

/** What stands in the table for that place. */
export function prizeOf(rankType: RankType, place: number): Thing[] {
  const row = filled(RankRewardTable)
    .store.getValues()
    .toArray()
    .find(({ kind, rankUpper, rankLower }) => kind === rankType && rankUpper <= place && place <= rankLower);
  return [row?.rewards, row?.extraRewards, row?.moreRewards].flatMap(things => things ?? []);
}

function playerRanks(rankType: RankType, subType: number, self: Player) {
  const rowOf = ({ player, rank, key }: Row & { player: Player }) => ({
    rank,
    key,
    playerBaseInfo: briefOf(player.roleId),
    additionInfo: JSON.stringify(compared.get(rankType)?.more?.(player) ?? { power: powerOf(player) }),
  });
  const places = placesOf(rankType, subType);
  const own = places.find(({ player }) => player === self) ?? { player: self, rank: 0, key: 0 };
  return { ranks: places.slice(0, LENGTH).map(rowOf), selfEntry: rowOf(own) };
}

// ---------------------------------------------------------------- guilds

const ofGuilds: readonly RankType[] = [
  RankType.GuildRank,
  RankType.CalamityListRank,
  RankType.GuildWarScoreRank,
  RankType.GuildWarRank,
  RankType.SnowmanScoreRank,
  RankType.RaceGloryRank,
  RankType.TreeGrowthRank,
];

type GuildKeyOf = (guild: Guild, subType: number) => number;

interface GuildLook {
  additionInfo?(guild: Guild): string;
  /** In the client's table of errors: why there is no ranking yet. */
  err?(): number;
}

const guildsCompared = new Map<RankType, GuildLook & { keyOf: GuildKeyOf }>();

/** What `ranked` is for players. In other rankings nobody has begun yet: there the level counts. */
export function rankedGuilds(rankType: RankType, keyOf: GuildKeyOf, look: GuildLook = {}): void {
  guildsCompared.set(rankType, { keyOf, ...look });
}

rankedGuilds(RankType.GuildRank, ({ brief }) => brief.power);

const byLevel: GuildLook & { keyOf: GuildKeyOf } = { keyOf: ({ brief }) => 1000 * (brief.level ?? 1) };

function guildPlaces(rankType: RankType, subType: number) {
  const { keyOf } = guildsCompared.get(rankType) ?? byLevel;
  return world
    .get(Guilds)
    .all.map(guild => ({ guild, key: keyOf(guild, subType) }))
    .sort((a, b) => b.key - a.key)
    .map((row, i) => ({ ...row, rank: i + 1 }));
}

function guildRanks(rankType: RankType, subType: number, self: Player) {
  const { additionInfo, err } = guildsCompared.get(rankType) ?? byLevel;
  if (err?.()) return { err: err() };
  const ranks = guildPlaces(rankType, subType).map(({ guild, key, rank }) => {
    return { rank, key, guildBrief: guild.brief, additionInfo: additionInfo?.(guild) };
  });
  const own = ranks.find(({ guildBrief }) => guildBrief.id === self.get(Membership).guild?.id);
  return { ranks, selfEntry: { ...own, playerBaseInfo: briefOf(self.roleId) } };
}

// ---------------------------------------------------------------- others

interface Standing {
  key: number;
  additionInfo: string;
}

const othersCompared = new Map<RankType, () => readonly Standing[]>();

/** Of neither players nor guilds: `additionInfo` names what is compared. */
export function rankedOthers(rankType: RankType, standings: () => readonly Standing[]): void {
  othersCompared.set(rankType, standings);
}

const otherRanks = (standings: readonly Standing[]) => ({
  ranks: standings.toSorted((a, b) => b.key - a.key).map((row, i) => ({ ...row, rank: i + 1 })),
});

export const rankings = answers(RankMsg, {
  queryRank({ rankType, rankSubType }, player) {
    const standings = othersCompared.get(rankType);
    if (standings) return otherRanks(standings());
    return ofGuilds.includes(rankType)
      ? guildRanks(rankType, rankSubType, player)
      : playerRanks(rankType, rankSubType, player);
  },
});
