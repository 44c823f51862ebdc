import type { HeroClass } from '../../data/HeroClass';
import { bool, type Decoded, i32, list, map, message, text, u32, u64 } from '../message/message';

export const SkillRecord = message({ code: u32(1) });
export interface SkillRecord extends Decoded<typeof SkillRecord> {}

/** A hero of the player's, of somebody else's, or one that takes part in a battle. */
export const Hero = message({
  uuid: text(1),
  /** In `HeroTable`. A hero has one code for each star it can begin with. */
  code: i32(2),
  level: i32(3),
  /** Within the level. */
  exp: u64(4),
  /** By `AttrId`. */
  attrs: map(5, u32, u64),
  /** In the main team, 1 to 5; 0 stands outside. */
  pos: u32(6),
  starLevel: u32(7),
  skills: list(8, SkillRecord),
  /** 品阶 */
  sectionLevel: u32(9),
  fightCap: u64(10),
  awakeLevel: u32(11),
  /** Of a copy in a line-up: the player's own hero whose levels it has. */
  linkUuid: text(12),
  extraValues: map(13, u32, u64),
  /** The skin it wears, in `HeroModelTable`; 0 is its own look. */
  dermaCode: i32(15),
  extraFlag: bool(17),
  version: u32(20),
  isDead: bool(21),
  /** Of soul casting: six for each finished realm, and one for each element of the present one. */
  transformLevel: u32(22),
  /** Chosen at the realms of soul casting. */
  talents: list(23, u64),
  fishTankLevel: u32(24),
  /** The hero that it is void-bound to. */
  boundHeroUuid: text(25),
  /** 0 counts as 1. */
  potentialLevel: u32(26),
  /** Progress by attribute index, from 1. */
  potentialAttrs: map(27, u32, u64),
  heroClass: u32<HeroClass>(28),
});
export interface Hero extends Decoded<typeof Hero> {}

export const HeroSkin = message({
  uuid: text(1),
  /** In `HeroSkinTable` and `HeroModelTable`. */
  code: u32(2),
  heroUuid: text(8),
  fightCap: u64(10),
});
export interface HeroSkin extends Decoded<typeof HeroSkin> {}

/** How far the soul casting of a hero has come. */
export const SoulCastHero = message({
  /** The hero's. */
  uuid: text(1),
  transformLevel: u32(2),
  talents: list(3, u64),
  /** Levels whose talent is still to be chosen. */
  pendingRealms: list(4, u32),
});
export interface SoulCastHero extends Decoded<typeof SoulCastHero> {}
