import { isSeason, seasonNo, seasonStart } from '../../../src/season/championship/championshipClock';
import { now } from '../../clock';
import { playerOf } from '../neighbours';
import type { Player } from '../server/Player';
import { Tournament } from './championshipTournament';

const PLAYERS = 64;
const CHAMPIONS = 3;

/** Each season has others. Who has come far in the adventure can win against most of them. */
export const rivalOf = (season: number, seat: number) =>
  playerOf(720_000 + 240 * season + 12 * Math.floor(seat / 6) + 1 + (seat % 6));

/** All seasons that anybody has looked at. */
export class Championship {
  /** Whoever plays here and has asked for it takes part in the next season that begins. */
  private readonly entrants = new Set<Player>();
  private readonly seasons = new Map<number, Tournament>();

  enter(player: Player): void {
    this.entrants.add(player);
  }

  /** The one that runs. Who comes later only looks on. */
  get current(): Tournament | undefined {
    if (!isSeason(now())) return undefined;
    const season = seasonNo(now());
    let tournament = this.seasons.get(season);
    if (!tournament) {
      tournament = new Tournament(seasonStart(now())!, this.draw(season));
      this.seasons.set(season, tournament);
    }
    return tournament;
  }

  private draw(season: number): Player[] {
    const players = Array.from({ length: PLAYERS }, (_, seat) => rivalOf(season, seat));
    for (const [i, player] of [...this.entrants].entries()) players[(5 * season + 11 * i) % PLAYERS] = player;
    return players;
  }

  /** The three best of a season that is over. */
  championsOf(season: number): Player[] {
    const tournament = this.seasons.get(season);
    if (tournament) return tournament.ranks.slice(0, CHAMPIONS).map(({ player }) => player);
    return Array.from({ length: CHAMPIONS }, (_, i) => rivalOf(season, 6 * i + 5));
  }
}
