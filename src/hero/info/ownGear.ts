import { EquipModule } from '../../equip/EquipModule';
import { RuneModule } from '../../equip/rune/RuneModule';
import { EssenceGearModule } from '../../fishing/gear/EssenceGearModule';
import { CelestialBookModule } from '../../treasure/book/CelestialBookModule';
import { MagicModule } from '../../treasure/magic/MagicModule';
import { ToyModule } from '../../treasure/ToyModule';

const known = <Thing>(things: Iterable<Thing | null | undefined>): Thing[] => [...things].flatMap(thing => thing ?? []);

/** All that one of the player's own heroes wears, for `HeroInfoPopup`. */
export const ownGear = (heroUuid: string) => ({
  equipList: EquipModule.Ins.equipsOfHero(heroUuid),
  runeList: known(RuneModule.Ins.getWornRunes(heroUuid).slots.values()),
  heroArtifactList: known([ToyModule.Ins.getToyOfHero(heroUuid)]),
  magicalList: known([MagicModule.Ins.getWornBy(heroUuid)]),
  fishList: EssenceGearModule.Ins.spiritsOfHero(heroUuid),
  fishTankLevel: EssenceGearModule.Ins.getHeroGear(heroUuid).level,
  horseInfo: CelestialBookModule.Ins.buildHeroBookMsg(heroUuid),
});
