/** How a run stands. */
export enum CanyonStageState {
  /** There is none. */
  Zero = 0,
  /** It waits for its next battle. */
  Ready = 1,
  Fighting = 2,
  /** It is over, and has left something behind. */
  Failure = 3,
  Pause = 4,
}

/** Which of the things that a run has brought the player takes. */
export enum CanyonClaimType {
  /** The usual ones. */
  Zero = 0,
  /** Divine weapons. */
  Special = 1,
  Total = 2,
  Ext = 3,
}

/** What becomes of a hero's place in the run. */
export enum HeroChangeType {
  /** It stays empty. */
  Zero = 0,
  Replace = 1,
}
