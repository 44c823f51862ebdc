/** What `HeroSkinModule` announces. */
export enum HeroSkinModuleEventType {
  SkinChanged = 0,
  BookChanged = 1,
  /** A skin was activated in the handbook; with the arguments of the request. */
  BookActivated = 2,
}
