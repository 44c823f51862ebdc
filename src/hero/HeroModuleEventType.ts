/** What `HeroModule` announces. */
export enum HeroModuleEventType {
  StarExpChanged = 7,
}
