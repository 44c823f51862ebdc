import type { Thing } from '../../src/bag/item/ItemTable';
import { EATYE } from '../../src/data/EATYE';
import { codeOfKind } from '../../src/hero/growth/heroRules';
import { HeroModelTable } from '../../src/hero/HeroModelTable';
import { DAY, now } from '../clock';
import { FirstPack } from '../game/activity/FirstPack';
import { PlayerPasses } from '../game/activity/PlayerPasses';
import { today } from '../game/activity/Taken';
import { Adventure } from '../game/adventure/adventure';
import { PlayerTasks } from '../game/bag/tasks';
import { Climbs } from '../game/dungeon/towers';
import { Underworld } from '../game/dungeon/underworld';
import { Equipment } from '../game/equip/equip';
import { Runes } from '../game/equip/runes';
import { castQuickly } from '../game/fishing/fishing';
import { takeTheLead } from '../game/guild/Guilds';
import { Heroes } from '../game/hero/heroes';
import { PlayerFrames } from '../game/player/frames';
import { PlayerRole } from '../game/player/role';
import { SummonerSkins, wearSkin } from '../game/player/skins';
import { Summoner } from '../game/player/summoner';
import { PlayerTitles, wearTitle } from '../game/player/titles';
import type { Player } from '../game/server/Player';
import { give } from '../game/things';
import { CelestialBooks } from '../game/treasure/celestialBooks';
import { Treasures } from '../game/treasure/ownTreasures';
import { Weapons } from '../game/treasure/Weapons';
import { filled } from '../tables/filled';
import { newcomer } from './newcomer';
import type { State } from './states';

/** Of the heroes that newcomers don't have. */
const kinds = [1, 10, 110, 409, 802];

/** Somebody to whom everything is open, and who can pay for it. Each feature adds what its player has by now. */
export const veteran: State = player => {
  newcomer(player);
  const role = player.get(PlayerRole);
  const heroes = player.get(Heroes);
  Object.assign(role.info, { name: `老江湖${player.roleId % 100_000}`, level: 80, createTime: now() - 10 * DAY });
  role.vip.vipLevel = 10;
  player.get(Adventure).goTo(80);
  player.get(Climbs).of()!.jumpTo(12);
  player.get(Summoner).raise(80);
  player.get(Summoner).learn(14);
  give(
    player,
    kinds.map(kind => [4, codeOfKind(kind, 0), 1]),
  );
  heroes.arrange([...heroes.team.slice(0, 4), heroes.ofKind(409)!.uuid]);
  player.get(Equipment).raise(64);
  for (const uuid of heroes.team) player.get(Runes).dress(uuid, 80, 6);
  arm(player);
  takeTreasures(player);
  player.get(CelestialBooks).dress(heroes.team.slice(0, 1), 20, 2);
  dress(player);
  heroes.raise(80, 26);
  heroes.raise(80, 40, 409);
  role.info.power = heroes.powerOfTeam();
  give(player, [
    [1, 1, 1_000_000],
    [1, 2, 100_000_000],
    [1, 4, 20_000],
    [3, 30000001, 999],
    [3, 30000002, 9999],
    [3, 30000007, 999],
    [3, 30000008, 9999],
    [3, 30000031, 999],
    [13, 210206, 1],
    [13, 210401, 1],
    [3, 30000136, 999],
    [3, 30000159, 10],
    [3, 30000186, 300],
    [3, 30000188, 999],
    [3, 30000210, 30],
    [3, 30000240, 100],
    [3, 30000241, 20],
    [3, 30000190, 20],
    [3, 30000301, 5],
    [3, 30000501, 5],
    [3, 30000504, 1],
    [19, 103, 1],
    [3, 30800409, 60],
    ...[1, 2, 3, 4, 5].map((talisman): Thing => [3, 34200000 + talisman, 99]),
    ...Array.from({ length: 21 }, (_, i): Thing => [10, 100000001 + i, 6]),
  ]);
  castQuickly(player, 30);
  takeTheLead(player);
  player.get(Underworld).floor = 6;
  player.get(PlayerTasks).settle();
  player.get(FirstPack).useUp();
  player.get(PlayerPasses).areBought = true;
  today(player).add(EATYE.Act32, 1); // no offer stands in the way
};

/** One weapon is ready to take up souls, and its hero wears it. There are materials for the others. */
function arm(player: Player): void {
  const weapons = player.get(Weapons);
  const [best] = weapons.add(110000201, 1);
  weapons.raise(best!, 30);
  weapons.wear(best!, player.get(Heroes).team[0]!);
  give(player, [
    [11, 110000201, 2],
    [11, 110000202, 1],
    [11, 110000203, 1],
    [11, 110000101, 4],
    [11, 110000102, 2],
    [11, 110000103, 2],
    [11, 110000001, 99],
    [11, 110000002, 50],
    [11, 110000003, 20],
    [11, 110000011, 6],
    [3, 30000118, 9999],
    [3, 30000119, 99],
    [3, 30000311, 5],
    [3, 30000312, 5],
    [3, 30000313, 2],
    [3, 30000321, 3],
  ]);
}

/** One hero wears his own. Another treasure has an attribute that can be refined, and some are there to be used up. */
function takeTreasures(player: Player): void {
  const own = player.get(Treasures);
  const owner = player.get(Heroes).ofKind(401)!;
  own.addForged(90000203, [13, 44, 65], owner.uuid);
  own.addForged(90000304, [16, 27, 52, 74]);
  give(player, [
    [9, 90000101, 8],
    [9, 90000201, 5],
    [9, 90000205, 1],
    [9, 90000301, 4],
  ]);
}

/**
 * There is still something to buy, something too dear, and something that is only lent. Each veteran wears another robe,
 * with its picture.
 */
function dress(player: Player): void {
  const titles = player.get(PlayerTitles);
  const frames = player.get(PlayerFrames);
  const robes = [1002, 1003, 1004, 1005, 1006];
  for (const code of robes) player.get(SummonerSkins).add(code);
  const robe = robes[player.roleId % robes.length]!;
  wearSkin(player, robe);
  for (const title of [1, 2, 3, 4, 5, 6, 9]) titles.add(170000000 + title);
  titles.add(170000007, now() + 3 * DAY);
  frames.add(180000002, now() + 30 * DAY);
  frames.add(180000003);
  wearTitle(player, 170000009);
  Object.assign(player.get(PlayerRole).info, { avatar: filled(HeroModelTable).get(robe)!.avatar, frame: '180000003' });
}

/** For tests of teams: the last place of theirs is free. */
export const withFreePlace: State = player => {
  veteran(player);
  const heroes = player.get(Heroes);
  heroes.arrange(heroes.team.slice(0, -1));
  player.get(PlayerRole).info.power = heroes.powerOfTeam();
};
