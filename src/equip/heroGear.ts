import { port } from '../engine/port';
import type { ItemEntity } from '../net/entity/ItemEntity';
import type { EventOf } from '../ui/state/mainStatePort';

/** What a hero wears, as the rows of its gear show it. */
export enum GearSlotKind {
  Equip = 0,
  Toy = 1,
  Magical = 2,
  EssenceGear = 3,
  /** A celestial book. */
  Horse = 4,
  NotOpen = 5,
}

/** Everything that windows ask of one sort of gear. A hero wears one of each. */
export interface HeroGear {
  /** What the hero wears, as icons show it. */
  worn(heroUuid: string): ItemEntity | undefined;
  /** Red dot of the empty place: there is something to wear. */
  canWear(heroUuid: string): boolean;
  /** Red dot of what is worn: the player could improve it. */
  canImprove(heroUuid: string): boolean;
  /** Opens the window in which the player chooses something for the hero. */
  choose(heroUuid: string): void;
  takeOff(heroUuid: string): void;
  /** Opens the window about what the hero wears. */
  showDetails(heroUuid: string): void;
  /** Announced when something of this sort, or who wears it, has changed. */
  changed(): EventOf;
}

/** Each feature adds its own sort of gear when it loads: `heroGear.set(GearSlotKind.Toy, { … })`. */
export const heroGear = port(new Map<GearSlotKind, HeroGear>());

/** There is anything better for the hero to wear, or anything to improve. */
export const hasGearDot = (heroUuid: string): boolean =>
  [...heroGear.values()].some(gear => gear.canWear(heroUuid) || gear.canImprove(heroUuid));
