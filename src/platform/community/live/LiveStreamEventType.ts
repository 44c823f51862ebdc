export enum LiveStreamEventType {
  /** The player has a place in the announced stream. */
  LiveReserved = 2,
}
