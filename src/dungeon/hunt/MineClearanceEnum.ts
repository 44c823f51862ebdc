/** What a cell of the tomb hides. */
export enum MineCellKind {
  Zero = 0,
  Box = 1,
  /** Hurts one of the heroes. */
  Mine = 2,
  Boss = 3,
  /** Where the boss was. */
  Exit = 4,
}

export enum MineGameState {
  /** Nobody hunts yet. */
  Zero = 0,
  Gaming = 1,
  /** The last floor is done, until the next period. */
  End = 2,
}

export enum MineHeroChangeKind {
  Remove = 0,
  Replace = 1,
}
