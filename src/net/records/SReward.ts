import { type Decoded, list, message, text } from '../message/message';
import { Equip } from './Equip';
import { Fish } from './Fish';
import { Hero, HeroSkin } from './Hero';
import { Magical } from './Magical';
import { Rune } from './Rune';
import { SEntity, UuidNum } from './SEntity';
import { HeadFrame, SummonerSkin, Title } from './Summoner';
import { ToyRecord } from './ToyRecord';
import { Vehicle } from './Vehicle';

/** What the player gained. `RewardParser` credits it. */
export const SReward = message({
  currencies: list(1, SEntity),
  exp: list(2, SEntity),
  items: list(3, SEntity),
  heros: list(4, Hero),
  runes: list(5, Rune),
  equips: list(6, Equip),
  toys: list(7, ToyRecord),
  magicals: list(8, Magical),
  /** Of the summoner, and parts of guild flags. */
  skins: list(9, SummonerSkin),
  heroSkins: list(10, HeroSkin),
  fishes: list(11, Fish),
  titles: list(12, Title),
  frames: list(13, HeadFrame),
  vehicles: list(14, Vehicle),
});
export interface SReward extends Decoded<typeof SReward> {}

/** What was taken from the player. Heroes, equipment and fish are named by their uuids. */
export const SCost = message({
  currencies: list(1, SEntity),
  exp: list(2, SEntity),
  items: list(3, SEntity),
  heros: list(4, text),
  runes: list(5, UuidNum),
  equips: list(6, text),
  toys: list(7, UuidNum),
  magicals: list(8, UuidNum),
  skins: list(9, UuidNum),
  heroSkins: list(10, UuidNum),
  fishes: list(11, text),
});
export interface SCost extends Decoded<typeof SCost> {}
