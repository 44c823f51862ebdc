/** What `GuideModule` announces. */
export enum GuideModuleEventType {
  Inited = 0,
  /** Another lesson is over, or the server has told which ones are. */
  Update = 1,
  SpareEvent = 2,
  /** `lockMask` has changed. */
  LockChanged = 3,
}
