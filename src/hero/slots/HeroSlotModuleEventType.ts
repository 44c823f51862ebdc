/** What `HeroSlotModule` announces. */
export enum HeroSlotModuleEventType {
  InfoChanged = 0,
}
