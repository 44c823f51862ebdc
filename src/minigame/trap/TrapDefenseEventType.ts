export enum TrapDefenseEventType {
  /** The player has tried to place a hero. */
  PlaceDone = 0,
  /** With a box of the treasure: the level is lost. */
  MonsterEscaped = 1,
  LevelWon = 2,
  /** The player wants to go on after a victory. */
  NextLevel = 3,
  /** The player wants to try again. */
  Restart = 4,
  /** With the place where its bearer fell. */
  BoxDropped = 5,
  Pause = 6,
  Resume = 7,
}
