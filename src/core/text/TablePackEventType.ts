export enum TablePackEventType {
  Start = 0,
  Failed = 1,
  /** The data ended before the last section. */
  Ended = 2,
  Done = 3,
}
