/** What `AdvModule` announces. */
export enum AdvModuleEventType {
  /** Each wave too, not only each stage. */
  StageChanged = 0,
  /** Of the running boost. */
  HangupChanged = 1,
  /** The way to the contest on the home screen looks otherwise now. */
  EntryChanged = 2,
  /** The player got their first item for a boost, or used up the last one. */
  BoostItemChanged = 3,
  BattleOpen = 4,
  BattleClose = 5,
  /** With whether the player takes part now. */
  EnrolResult = 6,
  InspireInfoChanged = 7,
  /** The player has bought levels. Comes after `InspireInfoChanged`. */
  InspireDone = 8,
  BuffsChanged = 9,
  /** `newBuffId` says which one. */
  BuffGained = 10,
  /** The next advert is there, or there are none today. */
  AdStateChanged = 11,
}
