/** What `LineupModule` announces. */
export enum LineupModuleEventType {
  /** What stands or is worn in a line-up has changed. */
  LineupChanged = 0,
}
