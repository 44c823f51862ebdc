/** Told by movers, counters and other things that take a while. */
export enum ProgressEvent {
  /** One step further. */
  Update = 0,
  Done = 1,
}
