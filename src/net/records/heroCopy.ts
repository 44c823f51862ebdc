import { bool, list, one } from '../message/message';
import { Equip } from './Equip';
import { Fish } from './Fish';
import { Hero } from './Hero';
import { Magical } from './Magical';
import { Rune } from './Rune';
import { ToyRecord } from './ToyRecord';

/** A hero as it was when an adventure of several days or battles began, with what it wears there. Modes add their own. */
export const heroCopy = {
  /** `pos` is its place in that team. */
  hero: one(1, Hero),
  equipList: list(2, Equip),
  runeList: list(3, Rune),
  heroArtifactList: list(4, ToyRecord),
  isAlive: bool(5),
  magicalList: list(6, Magical),
  fishList: list(7, Fish),
};
