/** What `SummonModule` announces. */
export enum SummonModuleEventType {
  /** A hero has taken another one's place; with its uuid. */
  HeroFromItem = 5,
  /** A hero's items were exchanged. */
  HeroItemDone = 11,
}
