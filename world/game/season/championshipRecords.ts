import { briefOf } from '../briefs';
import { PlayerRole } from '../player/role';
import type { Player } from '../server/Player';
import type { ChampionshipMatch } from './championshipMatch';
import { ChampionshipTeams, cardOf } from './championshipTeams';
import type { Standing } from './championshipTournament';

export const briefs = (players: Iterable<Player>) => [...new Set(players)].map(({ roleId }) => briefOf(roleId));

export const resultsOf = ({ place: { battleDt, round, groupId }, results }: ChampionshipMatch) => ({
  battleDt,
  round,
  groupId,
  teamResults: results,
});

/** With the teams that fight. */
export function detailsOf(match: ChampionshipMatch) {
  const [challengerHides, defenderHides] = match.players.map(player => player.get(ChampionshipTeams).hidden);
  const teamHeroList = match.lineups.map(([own, other], i) => ({
    teamId: i + 1,
    challengerTeam: cardOf(own),
    beChallengerTeam: cardOf(other),
    challengerHidden: challengerHides!.includes(i + 1),
    beChallengerHidden: defenderHides!.includes(i + 1),
  }));
  return { ...resultsOf(match), teamHeroList };
}

export const sidesOf = ({ players: [challenger, beChallenger] }: ChampionshipMatch) => ({
  challenger: challenger.roleId,
  beChallenger: beChallenger.roleId,
});

export function rankingOf(places: readonly Standing[], self: Player) {
  const rowOf = ({ player, rank, score }: Standing) => ({
    rank,
    key: score,
    playerBaseInfo: briefOf(player.roleId),
    additionInfo: JSON.stringify({ power: player.get(PlayerRole).info.power }),
  });
  const own = places.find(({ player }) => player === self);
  return { ranks: places.map(rowOf), selfEntry: own && rowOf(own) };
}
