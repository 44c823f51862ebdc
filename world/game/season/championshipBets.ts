import { FIGHT, HOUR, hourOfDay, LOCK } from '../../../src/season/championship/championshipClock';
import { now } from '../../clock';
import { settingOf } from '../../tables/filled';
import type { Player } from '../server/Player';
import type { ChampionshipMatch } from './championshipMatch';
import { ChampionshipTeams, powerOf } from './championshipTeams';
import type { Tournament } from './championshipTournament';

/** Everybody begins a season with them. */
const CHIPS = 100;
/** Who is as strong as the other one pays so many hundredths of the stake. */
const EVEN = 190;
const LEAST = 105;

interface Stake {
  readonly match: ChampionshipMatch;
  readonly on: Player;
  readonly chip: number;
  readonly rate: number;
}

export const uuidOf = ({ place }: ChampionshipMatch): string => `${place.battleDt}-${place.groupId}`;

/** The more is expected of a player, the less a victory brings. */
export function rateOf(match: ChampionshipMatch, player: Player): number {
  const strength = (each: Player) =>
    each
      .get(ChampionshipTeams)
      .at(match.place.stage)
      .reduce((sum, lineup) => sum + powerOf(lineup), 0);
  const [own, both] = [strength(player), match.players.reduce((sum, each) => sum + strength(each), 0)];
  return Math.max(LEAST, Math.round((EVEN * both) / own / 2));
}

/** Two matches of the evening, on which to bet. */
export function offered(tournament: Tournament): ChampionshipMatch[] {
  const stage = tournament.knockoutStages.at(-1);
  const matches = stage ? tournament.matchesOf(stage) : [];
  return matches.filter((_, i) => i === 0 || i === matches.length / 2);
}

/** A player's bets in one season. */
export class Bets {
  private stakes: readonly Stake[] = [];

  /** With what was won. */
  get chips(): number {
    return this.stakes.reduce((sum, stake) => sum + winOf(stake) - stake.chip, CHIPS);
  }

  /** The whole stake on the match. False when that can't be. */
  place(match: ChampionshipMatch, on: Player, chip: number): boolean {
    const earlier = this.stakes.find(stake => stake.match === match)?.chip ?? 0;
    const most = Math.min(settingOf('highPvpBetMax'), this.chips + earlier);
    const isTime = now() >= hourOfDay(LOCK, now()) && now() <= hourOfDay(FIGHT, now());
    if (!isTime || chip < 1 || chip > most) return false;
    this.stakes = [...this.stakes.filter(stake => stake.match !== match), { match, on, chip, rate: rateOf(match, on) }];
    return true;
  }

  get today(): readonly Stake[] {
    return this.stakes.filter(({ match }) => now() < match.place.battleDt + HOUR);
  }

  /** The latest first. */
  get history(): readonly (Stake & { winChip: number })[] {
    const over = this.stakes.filter(({ match }) => match.isOver);
    return over.map(stake => ({ ...stake, winChip: winOf(stake) })).reverse();
  }
}

const winOf = ({ match, on, chip, rate }: Stake) =>
  match.isOver && match.winner === on ? Math.ceil((chip * rate) / 100) : 0;
