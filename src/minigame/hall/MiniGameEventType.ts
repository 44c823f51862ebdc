/** What `MiniGameModule` announces. */
export enum MiniGameEventType {
  RecordsChanged = 0,
  ChaseStart = 6,
}
