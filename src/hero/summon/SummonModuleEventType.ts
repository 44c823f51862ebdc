/** What `SummonModule` announces. */
export enum SummonModuleEventType {
  InfoUpdated = 0,
  /** The result window is about to draw again. */
  ResultSummonSent = 1,
  /** With the answer, the request, and whether the player skips the animations. */
  SummonDone = 2,
  SummonFailed = 3,
  /** A card of the result window has turned. */
  CardRevealed = 4,
  /** A hero has taken another one's place; with its uuid. */
  HeroFromItem = 5,
  /** The hall is about to draw. */
  ViewSummonSent = 6,
  HideBackground = 7,
  /** Another draw, chosen where the last one's rewards are shown; with whether the player skips the animations. */
  AgainOnce = 8,
  AgainTen = 9,
  /** The player has changed there whether they skip them. */
  SkipChanged = 10,
  /** A hero's items were exchanged. */
  HeroItemDone = 11,
}
