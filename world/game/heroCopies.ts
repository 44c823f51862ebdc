import { CelestialBooks } from './celestialBooks';
import { Equipment } from './equip';
import { Heroes } from './heroes';
import { Treasures } from './ownTreasures';
import { Runes } from './runes';
import type { Player } from './server/Player';
import { SoulJars } from './soulJars';
import { Weapons } from './Weapons';

/** For modes that go on for a while: the hero as it is now, with what it wears. */
export function copyOf(player: Player, uuid: string, pos = 0) {
  const heroes = player.get(Heroes);
  const isOwn = ({ heroUuid }: { heroUuid: string }) => heroUuid === uuid;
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
