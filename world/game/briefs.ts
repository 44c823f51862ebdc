import { Adventure } from './adventure/adventure';
import { Equipment } from './equip/equip';
import { Runes } from './equip/runes';
import { takeExpired } from './expiry';
import { SoulJars } from './fishing/soulJars';
import { Membership } from './guild/Guilds';
import { Heroes } from './hero/heroes';
import { isStranger, playerOf } from './neighbours';
import { PlayerRole } from './player/role';
import { Summoner } from './player/summoner';
import { CelestialBooks } from './treasure/celestialBooks';
import { Treasures } from './treasure/ownTreasures';
import { Weapons } from './treasure/Weapons';

type RoleId = number | bigint;

/** Anybody as others see them: the player's own record and everybody else's. */
export function briefOf(roleId: RoleId) {
  const player = playerOf(roleId);
  takeExpired(player);
  const { info, vip } = player.get(PlayerRole);
  const { title, skin } = player.get(Summoner).info;
  return {
    ...info,
    offlineDt: player.offlineDt,
    vipLevel: vip.vipLevel,
    ...serverOf(roleId),
    stage: player.get(Adventure).stage - 1,
    guild: player.get(Membership).card,
    title,
    skinId: skin,
  };
}

const serverNames = ['青云', '昆仑', '蓬莱', '方丈'];

function serverOf(roleId: RoleId) {
  const i = isStranger(roleId) ? 1 + (Number(roleId) % 3) : 0;
  return { serverId: i + 1, serverNo: i + 1, serverName: serverNames[i]! };
}

/** The same with the heroes of the main team. */
export const infoOf = (roleId: RoleId) => ({ base: briefOf(roleId), heroes: teamOf(roleId) });

/** The main team, and what it wears. */
export function detailOf(roleId: RoleId) {
  const heroes = teamOf(roleId);
  const player = playerOf(roleId);
  const equipList = heroes.flatMap(({ uuid }) => player.get(Equipment).ofHero(uuid));
  const magicals = heroes.flatMap(({ uuid }) => player.get(Weapons).wornBy(uuid) ?? []);
  const jars = player.get(SoulJars);
  const fishing = heroes.map(({ uuid }) => ({
    level: jars.levelOf(uuid),
    fishLabel: uuid,
    fishList: jars.spiritsOf(uuid),
  }));
  const treasures = player.get(Treasures).worn;
  const celestialBook = player.get(CelestialBooks).info;
  return { heroes, equipList, magicals, treasures, allRunes: player.get(Runes).worn, fishing, celestialBook };
}

const teamOf = (roleId: RoleId) => playerOf(roleId).get(Heroes).placedRecords;
