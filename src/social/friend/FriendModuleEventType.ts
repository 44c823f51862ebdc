/** What `FriendModule` announces. */
export enum FriendModuleEventType {
  /** There are other friends than before. */
  InfoUpdated = 1,
}
