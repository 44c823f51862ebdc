/** What `BattleModule` announces, mostly with the battle's uuid. */
export enum BattleModuleEventType {
  BattleAdded = 0,
  RoundsAdded = 1,
  Spare2 = 2,
  /** With the battle's record: nobody else has dealt with its end. */
  BattleFinished = 3,
  /** With the battle's record. */
  BattleRemoved = 4,
  /** In place of the window with the result. */
  ResultSkipped = 5,
  /** With the code of who was introduced. */
  IntroViewClosed = 6,
  /** The first of all when a battle ends. */
  BattleEnding = 7,
  /** An open window with a result closes. */
  CloseResult = 8,
}
