/*
 * Pays the prizes of a guild war by mail. payRound rewards the fighters of one round for the
 * outcome and for their guild's lane score, and notes the round in world-wide state so that a
 * later call for it does nothing. payWar settles a whole war: it first catches up on finished
 * rounds through payRound, then mails ranking prizes. Both reach players by narrowing lineups down
 * to lane fighters for whom isPlayed holds.
 */
import type { Thing } from '../../../src/bag/item/ItemTable';
import { ArenaLevel } from '../../../src/data/ArenaLevel';
import { BattleResult } from '../../../src/data/BattleEnum';
import { RankType } from '../../../src/data/RankType';
import { lanes } from '../../../src/guildWar/GuildWarConst';
import { asOf } from '../../clock';
import { settingOf } from '../../tables/filled';
import { isPlayed } from '../neighbours';
import { placeOf, prizeOf } from '../rankings';
import type { Player } from '../server/Player';
import { world } from '../server/world';
import { deliverPrize } from '../social/mail';
import type { GuildWar, WarRound } from './GuildWars';
import type { WarLineup } from './WarLineup';

/** What has been paid. */
class Paid {
  /**
   * Rounds are told apart by object identity, and the weak set doesn't keep a finished round in
   * memory.
   */
  readonly rounds = new WeakSet<WarRound>();
}

const outcomes = {
  [BattleResult.Win]: ['获胜', 'GuildWarWinReward'],
  [BattleResult.Draw]: ['战平', 'GuildWarDrawReward'],
  [BattleResult.Lose]: ['惜败', 'GuildWarLoseReward'],
} as const;

export const hasPlayers = ({ guild }: WarLineup): boolean => [...guild.members.keys()].some(isPlayed);

/** Those who play here. */
const fightersIn = (lineup: WarLineup): Player[] =>
  lanes.flatMap(lane => lineup.fighters(lane)).flatMap(({ player }) => (isPlayed(player.roleId) ? player : []));

const lineupsIn = ({ matches }: WarRound) => matches.flatMap(({ lineups }) => lineups).filter(hasPlayers);

/** Once, by mail: for the result, and for the lanes won. */
export function payRound(round: WarRound): void {
  const { rounds } = world.get(Paid);
  if (rounds.has(round)) return;
  // Noted before any mail goes out, so a round without a single fighter to pay counts as paid too.
  rounds.add(round);
  for (const lineup of lineupsIn(round)) {
    const fighters = fightersIn(lineup);
    // hasPlayers looks at the guild's members, fightersIn at the lanes, so a lineup can pass the
    // first and still have nobody to pay.
    if (!fighters.length) continue;
    const match = round.matchOf(lineup.guild)!;
    const [outcome, key] = outcomes[match.resultOf(lineup.guild)];
    // A score of 1 takes the first entry. A score of 0 looks up index -1, finds nothing and adds
    // no things.
    const forLanes = settingOf<Thing[][]>('GuildWarLaneReward')[match.scoreOf(lineup.guild) - 1] ?? [];
    const things = [...settingOf<Thing[]>(key), ...forLanes];
    const text = `门派战第${round.times.round}轮，本门派${outcome}，特此奉上奖励。`;
    for (const player of fighters) deliverPrize(player, '门派战奖励', text, things);
  }
}

/** When it is over: the rounds that nobody has asked about, and the places of guilds and fighters, as they were then. */
export function payWar(war: GuildWar): void {
  const isPeak = war.division === ArenaLevel.Peak;
  const rankings = [
    { rankType: isPeak ? RankType.GuildWarRank : RankType.GuildWarScoreRank, name: '门派战门派排行' },
    { rankType: isPeak ? RankType.GuildWarPeakPersonalRank : RankType.GuildWarKillRank, name: '门派战个人排行' },
  ];
  asOf(war.endDt - 1, () => {
    for (const round of war.finished) payRound(round);
    // The set leaves one entry for a player who fought in several rounds, so there is one mail per
    // ranking.
    for (const player of new Set(war.rounds.flatMap(lineupsIn).flatMap(fightersIn)))
      for (const { rankType, name } of rankings) {
        const place = placeOf(rankType, player);
        const text = `${name}已结算，位列第${place}名，特此奉上奖励。`;
        // A player without a place gets no mail; the text built above is then dropped.
        if (place) deliverPrize(player, `${name}奖励`, text, prizeOf(rankType, place));
      }
  });
}
