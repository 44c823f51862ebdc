/** What `CrossDuelModule` announces. The first two are those of every arena. */
export enum CrossDuelModuleEventType {
  InfoChanged = 0,
  RivalsChanged = 1,
  /** What a challenge has changed. */
  ExtInfoChanged = 2,
  SkipBattleChanged = 3,
  InWarChanged = 4,
  WarTypeChanged = 5,
  /** With the answer: nobody keeps them. */
  RecordsArrived = 6,
  /** Others are offered. Comes after `RivalsChanged`. */
  Refreshed = 7,
}
