import { port } from '../engine/port';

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

export interface HeroGear {
  /** Red dot: the player has something better for the hero, or could improve what it wears. */
  hasDot(heroUuid: string): boolean;
}

/** Each feature adds its own sort of gear when it loads: `heroGear.set(GearSlotKind.Toy, { … })`. */
export const heroGear = port(new Map<GearSlotKind, HeroGear>());
