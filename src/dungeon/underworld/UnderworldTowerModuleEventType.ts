/** What `UnderworldTowerModule` announces. */
export enum UnderworldTowerModuleEventType {
  /** That of a goal, or of the day. */
  RewardClaimed = 0,
  /** It has asked how the player stands: after the login, a reconnection and midnight. */
  InfoLoaded = 1,
}
