/** What the update tells of itself. */
export enum HotUpdateEventType {
  /** With a text. */
  Status = 0,
  /** With the fraction that is done, and the size as a text. */
  Progress = 1,
  /** With a text. */
  Done = 2,
}
