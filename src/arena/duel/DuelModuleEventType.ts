/** What `DuelModule` announces. */
export enum DuelModuleEventType {
  /** How the player stands. */
  InfoChanged = 0,
  /** Whom the player may challenge. */
  RivalsChanged = 1,
  RecordsChanged = 2,
  /** The answer is there; the battle may still be on its way. */
  ChallengeDone = 3,
}
