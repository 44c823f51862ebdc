/** What the player has to do next. */
export enum AbattoirStatus {
  UnOpen = 0,
  /** No run has begun. */
  UnStart = 1,
  /** Choose the heroes for a new deck. */
  UnInit = 2,
  /** Look for an opponent. */
  UnMatch = 3,
  Fight = 4,
  /** Choose one more hero. */
  PickOne = 5,
  /** The run is over, and its reward waits. */
  Account = 6,
}
