import {
  HighPVPStageType,
  HOUR,
  matchHour,
  seasonStart,
  stageAt,
} from '../../../src/season/championship/championshipClock';
import { now } from '../../clock';
import { PlayerRole } from '../player/role';
import type { Player } from '../server/Player';
import { ChampionshipMatch } from './championshipMatch';

const { Group, Top32, Finals } = HighPVPStageType;

const GROUPS = 8;
/** As many in each group. */
const MEMBERS = 8;
/** For a victory. Who comes further in the knockout is always before the others. */
const GROUP_POINTS = 3;
const KNOCKOUT_POINTS = 30;

/** Within a group the best meets the last, and the two best only at the end. By the places in its ranking, from 0. */
const seeds = [
  [0, 7],
  [3, 4],
  [1, 6],
  [2, 5],
] as const;

export interface Standing {
  readonly player: Player;
  readonly rank: number;
  readonly score: number;
}

/** A season of the championship, as far as it has got by now. */
export class Tournament {
  private readonly groups = new Map<number, readonly ChampionshipMatch[]>();
  private readonly knockout = new Map<string, ChampionshipMatch>();

  constructor(
    /** Server seconds. */
    readonly start: number,
    readonly players: readonly Player[],
  ) {}

  /** The final is the last one for good. */
  private get stage(): HighPVPStageType {
    return (seasonStart(now()) === this.start && stageAt(now())) || Finals;
  }

  // ---------------------------------------------------------------- groups

  groupOf(player: Player): number {
    const seat = this.players.indexOf(player);
    return seat < 0 ? 0 : 1 + (seat % GROUPS);
  }

  /** Everybody meets everybody, in seven rounds from 7:00 to 19:00. */
  groupMatches(group: number): readonly ChampionshipMatch[] {
    const known = this.groups.get(group);
    if (known) return known;
    const [first, ...others] = this.players.filter(player => this.groupOf(player) === group) as [Player, ...Player[]];
    const matches = others.flatMap((_, i) => {
      const round = i + 1;
      const order = [first, ...others.slice(i), ...others.slice(0, i)];
      const place = { stage: Group, groupId: group, round, battleDt: this.start + (5 + 2 * round) * HOUR };
      return order
        .slice(0, MEMBERS / 2)
        .map((player, n) => new ChampionshipMatch(place, [player, order[MEMBERS - 1 - n]!]));
    });
    this.groups.set(group, matches);
    return matches;
  }

  groupRanks(group: number): Standing[] {
    const members = this.players.filter(player => this.groupOf(player) === group);
    return standings(members, player => this.groupScore(player));
  }

  private groupScore(player: Player): number {
    const matches = this.groupMatches(this.groupOf(player));
    return GROUP_POINTS * matches.filter(match => match.isOver && match.winner === player).length;
  }

  // ---------------------------------------------------------------- knockout

  /** Those that are known: of this evening, and of the evenings before. */
  get knockoutStages(): HighPVPStageType[] {
    const stages: HighPVPStageType[] = [];
    for (let stage = Top32; stage <= this.stage; stage++) stages.push(stage);
    return stages;
  }

  matchesOf(stage: HighPVPStageType): ChampionshipMatch[] {
    return Array.from({ length: 2 ** (Finals - stage) }, (_, i) => this.match(stage, i + 1));
  }

  /** Match n is fought by the winners of the matches 2n − 1 and 2n before it. */
  private match(stage: HighPVPStageType, n: number): ChampionshipMatch {
    const key = `${stage} ${n}`;
    const known = this.knockout.get(key);
    if (known) return known;
    const place = { stage, groupId: n, battleDt: matchHour(stage, this.start)!.start };
    const match = new ChampionshipMatch(place, stage === Top32 ? this.firstPair(n) : this.winners(stage - 1, n));
    this.knockout.set(key, match);
    return match;
  }

  /** Four of each group. */
  private firstPair(n: number): [Player, Player] {
    const ranks = this.groupRanks(Math.ceil(n / seeds.length));
    const [better, worse] = seeds[(n - 1) % seeds.length]!;
    return [ranks[better]!.player, ranks[worse]!.player];
  }

  private winners(stage: HighPVPStageType, n: number): [Player, Player] {
    return [this.match(stage, 2 * n - 1).winner!, this.match(stage, 2 * n).winner!];
  }

  /** One in each stage that the player has reached. */
  pathOf(player: Player): ChampionshipMatch[] {
    const path: ChampionshipMatch[] = [];
    const group = this.groupOf(player);
    if (!group) return path;
    const first = seeds.length * (group - 1) + 1;
    let n = first;
    for (const stage of this.knockoutStages) {
      while (stage === Top32 && !this.match(stage, n).has(player)) n++;
      const match = this.match(stage, n);
      if (!match.has(player)) break;
      path.push(match);
      n = Math.ceil(n / 2);
    }
    return path;
  }

  /** All players, the champion first once there is one. */
  get ranks(): Standing[] {
    const won = new Map<Player, number>();
    for (const { isOver, winner } of this.knockoutStages.flatMap(stage => this.matchesOf(stage))) {
      if (isOver && winner) won.set(winner, (won.get(winner) ?? 0) + KNOCKOUT_POINTS);
    }
    return standings(this.players, player => this.groupScore(player) + (won.get(player) ?? 0));
  }
}

/** Equal ones are told apart by their power. */
function standings(players: readonly Player[], scoreOf: (player: Player) => number): Standing[] {
  const powerOf = (player: Player) => player.get(PlayerRole).info.power;
  return players
    .map(player => ({ player, score: scoreOf(player) }))
    .sort((a, b) => b.score - a.score || powerOf(b.player) - powerOf(a.player))
    .map((each, i) => ({ ...each, rank: i + 1 }));
}
