/** What the server keeps of a player in a game with points. */
export interface ScoreData {
  /** The best score. */
  hGrade?: number;
  /** Plays that are left today, where they are limited. */
  count?: number;
}

/** What a game sends when it is over. */
export interface GameScore {
  gameScore: number;
}
