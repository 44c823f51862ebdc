/** What `LineupModule` announces. */
export enum LineupModuleEventType {
  /** What stands or is worn in a line-up has changed. */
  LineupChanged = 0,
  /** Another one fights for a function. */
  FuncTeamChanged = 1,
  /** The player has put a treasure on in a line-up, or taken it off. The server doesn't know yet. */
  LineupToyPicked = 2,
  /** The same for a rune. */
  LineupRunePicked = 3,
  /** With the answer, and what went along with the request: its `source` is a `LineupSaveSource`. */
  LineupSaved = 4,
}
