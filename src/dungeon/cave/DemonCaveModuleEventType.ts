/** What `DemonCaveModule` announces. */
export enum DemonCaveModuleEventType {
  InfoChanged = 0,
  /** With the reward. */
  Swept = 1,
}
