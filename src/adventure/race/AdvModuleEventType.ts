/** What `AdvModule` announces. */
export enum AdvModuleEventType {
  /** Each wave too, not only each stage. */
  StageChanged = 0,
  /** The way to the contest on the home screen looks otherwise now. */
  EntryChanged = 1,
  /** The next battle may begin. */
  BattleOpen = 2,
  /** With whether the player takes part now. */
  EnrolResult = 3,
  InspireInfoChanged = 4,
  /** The player has bought levels. Comes after `InspireInfoChanged`. */
  InspireDone = 5,
  BuffsChanged = 6,
  /** `newBuffId` says which one. */
  BuffGained = 7,
  /** An advert is offered, or no longer. */
  AdStateChanged = 8,
}
