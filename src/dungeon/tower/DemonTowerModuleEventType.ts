/** What `DemonTowerModule` announces. */
export enum DemonTowerModuleEventType {
  InfoUpdated = 0,
}
