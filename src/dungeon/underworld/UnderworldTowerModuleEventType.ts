/** What `UnderworldTowerModule` announces. */
export enum UnderworldTowerModuleEventType {
  GoalRewardClaimed = 0,
  /** It has asked how the player stands: after the login, a reconnection and midnight. */
  InfoLoaded = 1,
}
