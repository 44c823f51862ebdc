/** Of a recording, and the events that tell of it. */
export enum RecordStateType {
  /** The host has been asked. */
  Idle = 0,
  Start = 1,
  WaitEnd = 2,
  End = 3,
  Error = 4,
}
