import { GuildLogKind, GuildPosition } from '../../../src/guild/GuildEnum';
import type { GuildLog, SelfMember } from '../../../src/guild/GuildMsg';
import { GuildLevelTable } from '../../../src/guild/guildTables';
import { sampleGuilds } from '../../../src/guild/sampleGuild';
import type { Sent } from '../../../src/net/message/message';
import type { GuildBrief } from '../../../src/net/records/GuildBrief';
import { sampleFriend } from '../../../src/social/friend/sampleFriend';
import { DAY, now } from '../../clock';
import { filled } from '../../tables/filled';
import { isAround, isPlayed, neighbours, playerOf } from '../neighbours';
import { PlayerRole } from '../player/role';
import { everybody, type Player } from '../server/Player';
import { Shares } from '../server/Shares';
import { world } from '../server/world';

const { Master, ViceMaster, Elder, Member, None } = GuildPosition;

type Look = Omit<Sent<typeof GuildBrief>, 'num'> & { id: number; name: string };
type Log = Pick<GuildLog, 'roleId' | 'logType' | 'dt'>;

/** Enough for a screen, and a little more. */
const LOGS = 50;

/** `guild.get(Share)` is what a service keeps for all members. */
export class Guild extends Shares {
  exp = 0;
  fund = 0;
  readonly members = new Map<number, GuildPosition>();
  /** Who wants to come in, and since when. */
  readonly applicants = new Map<number, number>();
  /** The oldest first. */
  logs: Log[] = [];

  /** The first member leads it. The power that is given is that of these members together. */
  constructor(
    public look: Look,
    private readonly firstMembers: readonly number[],
  ) {
    super();
    for (const [i, id] of firstMembers.entries()) this.members.set(id, [Master, ViceMaster, Elder, Elder][i] ?? Member);
  }

  get id(): number {
    return this.look.id;
  }

  get isFull(): boolean {
    return this.members.size >= (filled(GuildLevelTable).get(this.look.level ?? 1)?.maxMembers ?? 0);
  }

  grow(exp: number): void {
    this.exp += exp;
    const { level = 1 } = this.look;
    const needed = filled(GuildLevelTable).get(level)?.exp ?? Number.POSITIVE_INFINITY;
    if (this.exp < needed || !filled(GuildLevelTable).get(level + 1)) return;
    this.exp -= needed;
    this.look = { ...this.look, level: level + 1 };
  }

  /** As others see it. */
  get brief() {
    return { ...this.look, num: this.members.size, power: this.power, serverId: 1, serverNo: 1, serverName: '青云' };
  }

  private get power(): number {
    const { look, members, firstMembers } = this;
    const isAsGiven = members.size === firstMembers.length && firstMembers.every(id => members.has(id));
    if (look.power && isAsGiven) return Number(look.power);
    return [...this.members.keys()].reduce((sum, id) => sum + playerOf(id).get(PlayerRole).info.power, 0);
  }

  /** Members who were here today. */
  get activity(): number {
    return [...this.members.keys()].filter(id => isPlayed(id) || isAround(id)).length;
  }

  /** Those whom anybody has met. */
  get players(): Player[] {
    return everybody().filter(({ roleId }) => this.members.has(roleId));
  }

  get master(): number {
    return [...this.members].find(([, position]) => position === Master)?.[0] ?? 0;
  }

  note(logType: GuildLogKind, roleId: number, dt = now()): Log {
    const line = { roleId, logType, dt };
    this.logs = [...this.logs, line].slice(-LOGS);
    return line;
  }
}

/** Of all who have places in the rankings a third is in the first guild, a third in the second one. The strongest first. */
const thirdOfRivals = (rest: number) =>
  Array.from({ length: 30 }, (_, i) => neighbours[0]! + i)
    .filter(id => (id === sampleFriend.roleId ? rest === 2 : id % 3 === rest))
    .sort((a, b) => (b % neighbours.length) - (a % neighbours.length));

/** One meets them nowhere else. */
const others = (first: number, num: number) => Array.from({ length: num }, (_, i) => first + i);

const sizes: Readonly<Record<number, number>> = { 3: 20, 4: 26, 5: 3, 6: 30, 7: 25, 8: 21, 9: 16, 10: 12 };

function firstMembers(id: number): readonly number[] {
  if (id === 1) return thirdOfRivals(2);
  return id === 2 ? thirdOfRivals(0) : others(300_000 + 100 * id, sizes[id]!);
}

/** They have done something at that time, so they were here. */
function seen(id: number, dt: number): void {
  const player = playerOf(id);
  if (player.offlineDt) player.offlineDt = Math.max(player.offlineDt, dt);
}

/** All guilds of this server. */
export class Guilds {
  readonly all: Guild[] = sampleGuilds.map(look => {
    const guild = new Guild(look, firstMembers(look.id));
    for (const [i, id] of [...guild.members.keys()].filter(isAround).slice(0, 6).entries())
      guild.note(i % 3 ? GuildLogKind.Devote : GuildLogKind.Join, id, now() - DAY + 3600 * i);
    return guild;
  });

  find(id: number | bigint): Guild | undefined {
    return this.all.find(guild => guild.id === Number(id));
  }

  /** Some who have no guild and ask for none. */
  loners(num: number): number[] {
    return [...thirdOfRivals(1), ...others(390_000, 1000)]
      .filter(id => !this.all.some(({ members, applicants }) => members.has(id) || applicants.has(id)))
      .slice(0, num);
  }

  /** Three others come with whoever founds it, and two more would like to. */
  found(look: Omit<Look, 'id'>, founder: number): Guild {
    const guild = new Guild({ ...look, id: this.all.at(-1)!.id + 1 }, [founder]);
    for (const id of this.loners(3)) {
      guild.members.set(id, Member);
      seen(id, now());
    }
    this.all.push(guild);
    this.sendApplicants(guild);
    return guild;
  }

  sendApplicants(guild: Guild): void {
    for (const [i, id] of this.loners(2).entries()) {
      const dt = now() - 600 * (i + 1);
      guild.applicants.set(id, dt);
      seen(id, dt);
    }
  }
}

/** What a player is in their guild. */
export class Membership {
  /** Server seconds when they last left one. */
  quitDt = 0;

  constructor(private readonly player: Player) {}

  get guild(): Guild | undefined {
    return world.get(Guilds).all.find(({ members }) => members.has(this.player.roleId));
  }

  get position(): GuildPosition {
    return this.guild?.members.get(this.player.roleId) ?? None;
  }

  /** As others see it beside the player's name. */
  get card() {
    if (!this.guild) return undefined;
    const { id, name, flagBg, flagIcon, level } = this.guild.look;
    return { id, name, flagBg, flagIcon, level };
  }
}

/** Sign-ins of today. */
export class SignIns {
  count = 0;
}

/** There is always one: without a guild it is empty. */
export function selfMemberOf(player: Player): Pick<SelfMember, 'guildId' | 'quitDt' | 'position' | 'signCount'> {
  const { guild, position, quitDt } = player.get(Membership);
  return { guildId: guild?.id ?? 0, quitDt, position, signCount: player.today(SignIns).count };
}

/** The player leads the guild of their friend, or the next one if somebody who plays here does that already. */
export function takeTheLead(player: Player): void {
  const guilds = world.get(Guilds);
  const guild = guilds.all.find(({ master }) => !isPlayed(master)) ?? guilds.all[0]!;
  guild.members.set(guild.master, ViceMaster);
  guild.members.set(player.roleId, Master);
  guilds.sendApplicants(guild);
}
