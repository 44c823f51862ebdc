import type { Player } from './server/Player';

/** What players do. The numbers are the conditions of the tasks that ask for it. */
export enum Deed {
  /** How far the player is. */
  LevelReached = 101,
  StageReached = 102,

  LoggedIn = 111,
  IncomeCollected = 112,
  WaveWon = 113,
  GoodsBought = 114,
  ItemUsed = 115,
  LuckyDrawn = 116,
  MailRead = 117,
  GearRaised = 118,
  HeroRaised = 119,
  HeroSummoned = 120,
  SummonerRaised = 121,
  IngotsSpent = 122,
  TalismanPointsGained = 123,
  /** So many yuan. */
  MoneyPaid = 124,
  GameShared = 801,

  SoulCast = 2010,
  SpiritCaught = 2011,
  CrossDuelFought = 2012,
  BossFought = 2013,
}

type Listener = (player: Player, deed: Deed, num: number) => void;

const listeners: Listener[] = [];

/** For whoever counts deeds: the tasks, an activity. */
export function onDeed(listener: Listener): void {
  listeners.push(listener);
}

/** Tells that the player has done something: `did(player, Deed.GoodsBought, 3)`, `did(player, Deed.LevelReached, 12)`. */
export function did(player: Player, deed: Deed, num = 1): void {
  for (const listener of listeners) listener(player, deed, num);
}

/** Of how often or how far, with one more deed. */
export function countWith(count: number, deed: Deed, num: number): number {
  return deed === Deed.LevelReached || deed === Deed.StageReached ? Math.max(count, num) : count + num;
}
