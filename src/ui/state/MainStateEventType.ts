/** What `MainStateMgr` announces, of its own or for any screen: everybody may emit and hear these. */
export enum MainStateEventType {
  /** The window of obtained rewards. */
  RewardPopupClosed = 0,
  RoleLevelUpClosed = 1,
  /** A battle of several that were fought at once, with its record. */
  RepeatResultShown = 2,
  RepeatStepDone = 3,
  ExtraRewardsShown = 4,
  /** With the new main screen, by its feature id. */
  StateChanged = 5,
  /** With the old and the new one. */
  StateChanging = 6,
  BagTabChanged = 7,
  /** With whether all touches are kept from the game, and the text that a touch then shows. */
  TouchBlock = 8,
  /** Back to the login, before anything is closed. */
  Restarting = 9,
  EntryListRefresh = 10,
  RewardCellShown = 11,
  /** Functions have opened, or may have. */
  PreviewsChanged = 12,
  /** The player follows a way to get something. */
  ObtainPathChosen = 13,
  /** Of a battle's statistics, with the row. */
  StatsRowClicked = 14,
  /** With the key of the line-up that has changed. */
  HeroPicked = 15,
}
