/** What `ArenaModule` announces. */
export enum ArenaModuleEventType {
  /** How the player stands, or which codes they have claimed. */
  InfoUpdated = 0,
  RivalsChanged = 1,
  ReportsChanged = 2,
  /** A season is over. */
  Settled = 3,
}
