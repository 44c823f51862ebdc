import { type LaneType, lanes } from '../../../src/guildWar/GuildWarConst';
import { settingOf } from '../../tables/filled';
import { type Team, teamOf } from '../battle/battles';
import { briefOf } from '../briefs';
import type { Guild } from '../guild/Guilds';
import { Heroes } from '../hero/heroes';
import { isPlayed, playerOf } from '../neighbours';
import { PlayerRole } from '../player/role';
import { cardOf } from '../season/championshipTeams';
import type { Player } from '../server/Player';

/** In this round each guild puts its best on one lane, somebody weak on the next, and nobody on the last. */
const LOPSIDED = 4;
const CROWD = 6;

const powerOf = (player: Player) => player.get(PlayerRole).info.power;

/** The strongest first. */
const membersOf = ({ members }: Guild) => [...members.keys()].map(playerOf).sort((a, b) => powerOf(b) - powerOf(a));

const unitOf = (player: Player) => ({
  player,
  role: briefOf(player.roleId),
  heroes: cardOf(player.get(Heroes).placedRecords).heroes,
});

export type WarUnit = ReturnType<typeof unitOf> & { readonly team: Team };

type Lanes<T> = Readonly<Record<LaneType, T>>;

/** Those who are made up sign up at once, though not all of them. The two guilds of a match do it each in its own way. */
function firstPlaces(guild: Guild, round: number, isLeft: boolean): Lanes<Player[]> {
  const rest = membersOf(guild).filter(({ roleId }) => !isPlayed(roleId));
  if (round === LOPSIDED) {
    const weak = rest.splice(-1);
    const crowd = rest.splice(0, CROWD);
    return isLeft ? { 1: crowd, 2: weak, 3: [] } : { 1: weak, 2: crowd, 3: [] };
  }
  const take = (lane: LaneType) => rest.splice(0, 1 + ((guild.id + 2 * lane + 3 * round) % 5));
  return { 1: take(1), 2: take(2), 3: take(3) };
}

/** Who stands on which lane in a round. */
export class WarLineup {
  private places?: Lanes<Player[]>;
  private locked?: Lanes<readonly WarUnit[]>;

  constructor(
    readonly guild: Guild,
    private readonly round: number,
    private readonly isLeft: boolean,
  ) {}

  /** Not before somebody asks: there are many guilds. */
  private get players(): Lanes<Player[]> {
    return (this.places ??= firstPlaces(this.guild, this.round, this.isLeft));
  }

  /** Members who stand on no lane. */
  get idle(): Player[] {
    return membersOf(this.guild).filter(player => !this.laneOf(player));
  }

  laneOf(player: Player): LaneType | undefined {
    return lanes.find(lane => this.on(lane).includes(player));
  }

  /** Who has left the guild in time doesn't fight for it. */
  private on(lane: LaneType): Player[] {
    const units = this.locked?.[lane];
    return (
      units?.map(({ player }) => player) ?? this.players[lane].filter(({ roleId }) => this.guild.members.has(roleId))
    );
  }

  isFull(lane: LaneType): boolean {
    return this.on(lane).length >= settingOf('GuildWarRouteMax');
  }

  /** Where the fewest stand, but nobody has to stand alone. */
  enroll(player: Player): void {
    const open = lanes.filter(lane => !this.isFull(lane));
    const manned = open.filter(lane => this.on(lane).length);
    const [lane] = (manned.length ? manned : open).toSorted((a, b) => this.on(a).length - this.on(b).length);
    if (lane) this.players[lane].push(player);
  }

  /** To that place of a lane, by default behind the others. */
  move(player: Player, lane: LaneType, place = Number.POSITIVE_INFINITY): void {
    const from = this.players[this.laneOf(player)!];
    from.splice(from.indexOf(player), 1);
    this.players[lane].splice(place, 0, player);
  }

  /** From now on they fight with what they have now. */
  lock(): void {
    const unitsOn = (lane: LaneType) => this.on(lane).map(player => ({ ...unitOf(player), team: teamOf(player) }));
    this.locked ??= { 1: unitsOn(1), 2: unitsOn(2), 3: unitsOn(3) };
  }

  /** Once they are locked. */
  fighters(lane: LaneType): readonly WarUnit[] {
    this.lock();
    return this.locked![lane];
  }

  get routes() {
    return lanes.map(index => ({
      index,
      units: (this.locked?.[index] ?? this.on(index).map(unitOf)).map(({ role, heroes }) => ({ role, heroes })),
    }));
  }
}
