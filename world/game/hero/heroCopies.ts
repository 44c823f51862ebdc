/*
 * Gathers one hero and what it wears from the player's separate stores into a single object.
 */
import { Equipment } from '../equip/equip';
import { Runes } from '../equip/runes';
import { SoulJars } from '../fishing/soulJars';
import type { Player } from '../server/Player';
import { CelestialBooks } from '../treasure/celestialBooks';
import { Treasures } from '../treasure/ownTreasures';
import { Weapons } from '../treasure/Weapons';
import { Heroes } from './heroes';

/** For modes that go on for a while: the hero as it is now, with what it wears. */
export function copyOf(player: Player, uuid: string, pos = 0) {
  // The uuid has to be one of the player's heroes, since the result of find is used unchecked. The
  // given pos replaces the recorded one in the new object only; the hero keeps its place.
  const heroes = player.get(Heroes);
  const isOwn = ({ heroUuid }: { heroUuid: string }) => heroUuid === uuid;
  // The weapon becomes a list of one or none. bookInfo isn't narrowed down to the hero.
  return {
    hero: { ...heroes.recordOf(heroes.find(uuid)!), pos },
    equipList: player.get(Equipment).ofHero(uuid),
    runeList: player.get(Runes).worn.filter(isOwn),
    heroArtifactList: player.get(Treasures).worn.filter(isOwn),
    magicalList: [player.get(Weapons).wornBy(uuid) ?? []].flat(),
    fishList: player.get(SoulJars).spiritsOf(uuid),
    bookInfo: player.get(CelestialBooks).info,
  };
}
