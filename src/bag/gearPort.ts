import { port } from '../engine/port';
import type { Magical, MagicEntry } from '../net/records/Magical';
import type { ToyRecord } from '../net/records/ToyRecord';
import type { BagView } from './window/BagView';

/** [attribute, value] */
export type Attr = readonly [id: number, value: number];

/** What one entry of a divine weapon gives: an attribute, or a skill by its name. */
type Trait = { attr: Attr } | { skill: string };

/** What the bag needs of the things that heroes wear. Each feature fills the part of its own things. */
export const gearPort = port({
  /** All that the player has, worn or not. */
  treasures: (): readonly ToyRecord[] => [],
  weapons: (): readonly Magical[] => [],

  // While the bag shows them: `bag.refresh()` after each change, `bag.showThing(uuid)` for what was worked on.
  watchTreasures: (_bag: BagView): void => {},
  watchWeapons: (_bag: BagView): void => {},

  /** The player has what its next star costs. */
  canImprove: (_treasure: ToyRecord): boolean => false,

  /** Of a weapon at its first level. */
  weaponAttrs: (_code: number): readonly Attr[] => [],
  /** Soul casting may put another skill in the place of the entry's own one. */
  traitOf: (_entry: MagicEntry, _soulRealm: number): Trait | undefined => undefined,
  /** Percent that a realm of soul casting adds to each attribute. */
  realmBonus: (_soulRealm: number): number => 0,
});
