import { codeOfKind } from '../../src/hero/growth/heroRules';
import { HeroTable } from '../../src/hero/HeroTable';
import { RoleNameTable } from '../../src/player/roleTables';
import { DAY, now } from '../clock';
import { filled } from '../tables/filled';
import { Adventure } from './adventure/adventure';
import { Equipment } from './equip/equip';
import { Runes } from './equip/runes';
import { SoulJars } from './fishing/soulJars';
import { Heroes } from './hero/heroes';
import { adorn } from './player/finery';
import { PlayerRole } from './player/role';
import { Summoner } from './player/summoner';
import { enrolled, type Player } from './server/Player';
import { CelestialBooks } from './treasure/celestialBooks';

/** Twelve whom one meets everywhere, as friends, rivals or in a guild. Each is stronger than the one before. */
export const neighbours: readonly number[] = Array.from({ length: 12 }, (_, i) => 100_884 + i);

/** From other servers: one meets them where servers compete. They are as strong as the neighbours. */
export const strangers: readonly number[] = Array.from({ length: 24 }, (_, i) => 700_008 + i);

/** From another server, like everybody with such an id. */
export const isStranger = (roleId: number | bigint): boolean => roleId >= strangers[0]!;

/** Whoever plays here has a lower id than all who are made up. */
export const isPlayed = (roleId: number): boolean => roleId < neighbours[0]!;

/** Anybody: those who play here, and for all other ids somebody made up, who is always the same. */
export const playerOf = (roleId: number | bigint): Player => enrolled(roleId, makeUp);

/** Seconds since they were last here. 0: they still are. */
const absences = [0, 5 * 60, 3 * 3600, 40 * DAY];
const absenceOf = (roleId: number) => absences[roleId % absences.length]!;

/** Somebody made up who was here today. */
export const isAround = (roleId: number): boolean => absenceOf(roleId) < DAY;

/** The stars that heroes have at such a level. */
const starsAt = [
  [0, 0],
  [20, 1],
  [40, 4],
  [60, 10],
  [80, 26],
] as const;

const TEAM_SIZE = 5;

/** The id decides it all. */
function makeUp(player: Player): void {
  const { roleId } = player;
  const strength = 1 + (roleId % neighbours.length);
  const level = 8 * strength - 3 - 2 * dozenOf(roleId);
  const role = player.get(PlayerRole);
  const heroes = player.get(Heroes);
  const team = teamOf(roleId).map(kind => (heroes.ofKind(kind) ?? heroes.add(codeOfKind(kind, 0))).uuid);
  player.get(Equipment).raise(level);
  heroes.raise(level, starsAt.findLast(([from]) => level >= from)![1]);
  heroes.arrange(team);
  for (const uuid of team) player.get(Runes).dress(uuid, level, Math.ceil(strength / 2));
  if (level > 20) player.get(CelestialBooks).dress(team, level, Math.floor(strength / 2));
  if (level > 20) player.get(SoulJars).dress(team, 2 + (strength % 4));
  Object.assign(role.info, {
    name: nameOf(roleId) ?? role.info.name,
    level,
    avatar: `hero/head_${1001 + (roleId % 20)}`,
  });
  role.vip.vipLevel = strength;
  player.get(Summoner).raise(level);
  player.get(Summoner).learn(strength);
  player.get(Adventure).goTo(level);
  adorn(player, strength);
  role.info.power = heroes.powerOfTeam();
  const absence = absenceOf(roleId);
  player.offlineDt = absence && now() - absence;
}

/** 0 for the neighbours. Who comes after them stands between their steps, so that a ranking has few equal places. */
const dozenOf = (roleId: number) => Math.abs(Math.floor((roleId - neighbours[0]!) / neighbours.length)) % 3;

/** Kinds of heroes: neither void ones nor monsters, who have no class. */
function teamOf(roleId: number): number[] {
  const rows = filled(HeroTable).store.getValues().toArray();
  const kinds = [...new Set(rows.filter(row => row.heroClass && !row.bindType).map(row => row.heroKind))];
  return Array.from({ length: TEAM_SIZE }, (_, i) => kinds[(roleId + i) % kinds.length]!);
}

/** Every eighth has never chosen one. */
function nameOf(roleId: number): string | undefined {
  const rows = filled(RoleNameTable).store.getValues().toArray();
  const part = (i: number) => rows[i % rows.length]!;
  return roleId % 8 ? part(roleId).firstPart + part(7 * roleId + Math.floor(roleId / 20)).secondPart : undefined;
}
