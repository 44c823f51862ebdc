import { ArenaLevel } from '../../../src/data/ArenaLevel';
import { GuildWarPhase } from '../../../src/guildWar/GuildWarConst';
import { now } from '../../clock';
import { type Guild, Guilds } from '../guild/Guilds';
import { isPlayed } from '../neighbours';
import type { Player } from '../server/Player';
import { world } from '../server/world';
import { WarMatch } from './WarMatch';
import { type Schedule, scheduleFrom } from './warTimes';

/** In this round whoever stands first in the list has no opponent. */
const FIRST_BYE = 3;

export class WarRound {
  private met?: readonly WarMatch[];

  constructor(
    private readonly guilds: readonly Guild[],
    readonly times: Schedule[number],
  ) {}

  startOf(phase: GuildWarPhase): number {
    return this.times.sInfos.find(({ status }) => status === phase)!.startDt;
  }

  has(phase: GuildWarPhase): boolean {
    return now() >= this.startOf(phase);
  }

  /** An odd number of guilds meet, so that one of them is left over, and another one in each round. */
  get matches(): readonly WarMatch[] {
    const { guilds, times } = this;
    const matchOf = (guild: Guild, i: number) => {
      const other = (((times.round - FIRST_BYE - i) % guilds.length) + guilds.length) % guilds.length;
      const battleDt = this.startOf(GuildWarPhase.Battle);
      if (other < i) return [];
      return new WarMatch(times.round, battleDt, guild, other === i ? undefined : guilds[other]);
    };
    return (this.met ??= guilds.flatMap(matchOf));
  }

  matchOf(guild: Guild | undefined): WarMatch | undefined {
    return this.matches.find(match => match.of(guild));
  }
}

/** Guilds with people who play here come first: they soon have a round without an opponent. */
function whoTakesPart(): readonly Guild[] {
  const isKnown = ({ members }: Guild) => Number([...members.keys()].some(isPlayed));
  const guilds = world.get(Guilds).all.toSorted((a, b) => isKnown(b) - isKnown(a));
  return guilds.length % 2 ? guilds : guilds.slice(0, -1);
}

export class GuildWar {
  readonly guilds = whoTakesPart();
  readonly rounds: readonly WarRound[];
  /** By guild: rockets that it has used, and what the last one has shown. */
  readonly rockets = new Map<Guild, { used: number; round: number; seen: { index: number; num: number } }>();

  constructor(
    /** From 0. */
    readonly no: number,
    readonly startDt: number,
  ) {
    this.rounds = scheduleFrom(startDt).map(times => new WarRound(this.guilds, times));
  }

  get division(): ArenaLevel {
    return [ArenaLevel.Normal, ArenaLevel.Master, ArenaLevel.Peak][this.no % 3]!;
  }

  get endDt(): number {
    return this.rounds.at(-1)!.times.sInfos.at(-1)!.endDt;
  }

  get round(): WarRound {
    return this.rounds.findLast(({ times }) => times.sInfos[0]!.startDt <= now()) ?? this.rounds[0]!;
  }

  /** Those whose results everybody may know. */
  get finished(): readonly WarRound[] {
    return this.rounds.filter(round => round.has(GuildWarPhase.Account));
  }

  /** After so many rounds, by default all that are over. */
  pointsOf(guild: Guild, rounds = this.finished.length): number {
    return this.finished.slice(0, rounds).reduce((sum, round) => sum + (round.matchOf(guild)?.pointsOf(guild) ?? 0), 0);
  }

  /** From 1. */
  placeOf(guild: Guild, rounds?: number): number {
    const points = this.pointsOf(guild, rounds);
    return 1 + this.guilds.filter(other => this.pointsOf(other, rounds) > points).length;
  }

  /** Fights that a player has won. */
  winsOf(player: Player): number {
    return this.finished.flatMap(({ matches }) => matches).reduce((sum, match) => sum + match.winsOf(player), 0);
  }
}

const lengthOf = (war: GuildWar) => war.endDt - war.startDt;

/** One war follows the other. */
export class GuildWars {
  private latest?: GuildWar;

  /** The first member of a guild who asks comes in time to sign up. */
  get current(): GuildWar {
    const { latest } = this;
    if (!latest) {
      const firstRound = new GuildWar(0, 0).rounds[0]!;
      return (this.latest = new GuildWar(0, now() - firstRound.startOf(GuildWarPhase.Adjust)));
    }
    const passed = Math.floor((now() - latest.startDt) / lengthOf(latest));
    if (!passed) return latest;
    return (this.latest = new GuildWar(latest.no + passed, latest.startDt + passed * lengthOf(latest)));
  }

  /** The last one, until somebody asks for the next. */
  get ended(): GuildWar | undefined {
    return this.latest && this.latest.endDt <= now() ? this.latest : undefined;
  }

  get hasBegun(): boolean {
    return this.latest !== undefined;
  }
}
