import type { HeroClass } from '../../../src/data/HeroClass';
import { GuildSkills } from '../guild/GuildSkills';
import { PlayerRole } from '../player/role';
import { SummonerSkins } from '../player/skins';
import { Summoner } from '../player/summoner';
import { PlayerTitles } from '../player/titles';
import type { Player } from '../server/Player';

/** Keys of what the whole team gets are so much above the others. */
const TEAM = 1000;

/** What makes all heroes of a player stronger, or all of a class. */
export function sharedAttrs(player: Player, heroClass: HeroClass) {
  const { fieldBonus, fieldBonus2 } = player.get(PlayerRole).privileges;
  const attrs = [
    ...player.get(Summoner).attrs,
    ...player.get(SummonerSkins).attrs,
    ...player.get(PlayerTitles).attrs,
    ...player.get(GuildSkills).attrsOf(heroClass),
    ...[fieldBonus, fieldBonus2].flatMap(bonus => (typeof bonus === 'object' ? bonus : [])),
  ];
  return attrs.map(([key, value]) => [key % TEAM, value] as const);
}
