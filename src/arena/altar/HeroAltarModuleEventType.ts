/** What `HeroAltarModule` announces. */
export enum HeroAltarModuleEventType {
  /** A hero was placed: the answer, and the first two of what was left with the request. */
  Add = 0,
  /** With the altar. */
  InfoChanged = 1,
}
