import { Formations, FuncTeams } from '../battle/formations';
import { Equipment } from '../equip/equip';
import { Runes } from '../equip/runes';
import { SoulJars } from '../fishing/soulJars';
import type { Player } from '../server/Player';
import { CelestialBooks } from '../treasure/celestialBooks';
import { Treasures } from '../treasure/ownTreasures';
import { Weapons } from '../treasure/Weapons';
import { Heroes, type KeptHero } from './heroes';
import { HeroSkins } from './heroSkins';
import { HeroSlots } from './heroSlots';

/** All heroes leave who aren't in the main team or bound to somebody there. The client has to load everything anew. */
export function dismissOthers(player: Player): void {
  const { all } = player.get(Heroes);
  const stays = (hero: KeptHero) => hero.pos > 0 || all.some(({ pos, uuid }) => pos && uuid === hero.boundHeroUuid);
  const leaving = all.filter(hero => !stays(hero));
  for (const { uuid } of leaving) strip(player, uuid);
  all.splice(0, all.length, ...all.filter(hero => !leaving.includes(hero)));
}

/** What the hero wears lies in the bag again. The pieces that every hero comes with go along. */
function strip(player: Player, uuid: string): void {
  const toy = player.get(Treasures).wornBy(uuid);
  if (toy) player.get(Treasures).change([toy], single => void (single!.heroUuid = ''));
  const weapon = player.get(Weapons).wornBy(uuid);
  if (weapon) weapon.heroUuid = '';
  player.get(Runes).takeOff(uuid);
  player.get(CelestialBooks).wear(undefined, uuid);
  player.get(SoulJars).remove(uuid);
  player.get(HeroSlots).free(uuid);
  player.get(Formations).leave(uuid);
  player.get(FuncTeams).leave(uuid);
  for (const skin of player.get(HeroSkins).skins) if (skin.heroUuid === uuid) skin.heroUuid = '';
  const { pieces } = player.get(Equipment);
  pieces.splice(0, pieces.length, ...pieces.filter(({ heroUuid }) => heroUuid !== uuid));
}
