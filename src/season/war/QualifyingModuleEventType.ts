/** What `QualifyingModule` announces. */
export enum QualifyingModuleEventType {
  InfoChanged = 0,
  /** A rival is found, with the report of the battle. The battle itself may still be on its way. */
  RecordAdded = 1,
  /** The player's own battle is over and has been seen, with how they stood before it. */
  BattleSeen = 2,
  MatchFailed = 3,
  /** The heroes of a made-up rival. */
  RobotInfo = 4,
  /** With the zone and its ranking. */
  AreaRanks = 5,
  /** With the new numbers by player. */
  ThumbsUp = 6,
}
