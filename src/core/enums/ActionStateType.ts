/** State of an action or clip. */
export enum ActionStateType {
  Active = 0,
  /** Not begun, or paused. */
  Idle = 1,
  Done = 2,
}
