/** What `LuckyDrawModule` announces. */
export enum DrawUpdateType {
  InfoUpdated = 0,
  /** The player has drawn. */
  Drawn = 1,
}
