/** What `MiniGameModule` announces, and the games of the hall to their windows. */
export enum MiniGameEventType {
  RecordsChanged = 0,
  /** The player has got a prop for the tile stack. */
  AlpacaPropGranted = 1,
  AlpacaWon = 3,
  AlpacaLost = 4,
  ChaseStart = 6,
  /** The line game may show its hint. */
  LineHintGranted = 10,
  LineWon = 18,
  LineFailed = 19,
}
