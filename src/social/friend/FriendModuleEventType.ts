/** What `FriendModule` announces. */
export enum FriendModuleEventType {
  /** There are other friends than before. */
  InfoUpdated = 1,
  /** Others than before want to become friends. */
  ApplyChanged = 2,
  BlackChanged = 3,
  /** Hearts were given or taken. */
  GiftChanged = 4,
  /** Tributes: those of the friends, or those that the player holds. */
  CanChanged = 5,
  RecommendChanged = 6,
  /** Stamina was bought, or somebody has another master. */
  PowerChanged = 7,
  CandidateChanged = 8,
  /** Fights for tributes. */
  RecordChanged = 9,
  /** The server has told the stamina. */
  PowerInfoChanged = 10,
}
