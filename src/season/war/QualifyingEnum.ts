/** How a game of a promotion has ended. */
export enum MatchResult {
  /** It is still to come. */
  None = 0,
  Succ = 1,
  Fail = 2,
}

export enum SeasonState {
  /** Before the first one. */
  Unopen = 0,
  Open = 1,
  /** The days between two seasons. */
  Rest = 2,
}

/** Seconds for which the player sees that a rival is sought. */
export const matchRevealDelay = 3;
/** Seconds until the battle begins, once the rival is known. */
export const matchCountdown = 5;
/** The battle begins then at the latest. */
export const matchLimit = matchRevealDelay + matchCountdown + 2;

/** Why players whom one meets here can't be caught as spirit servants. */
export const blockArrestTip = '天命之战中的对手无法抓捕';
