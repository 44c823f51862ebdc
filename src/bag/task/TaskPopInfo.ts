/** What a tap on the tip does. */
export enum TaskPopType {
  None = 0,
  /** Opens the task window. */
  Task = 1,
  Activity = 2,
}

/** A short note at the top of the screen, mostly about progress. */
export interface TaskPopInfo {
  title?: string;
  descStr: string;
  popType?: TaskPopType;
  /** Another tip of the same type and code takes the place of this one. */
  code?: number;
  /** The tab of the task window, or the activity's id. */
  jumpTarget?: number;
  curValue?: number;
  /** Without it there is no bar. */
  maxValue?: number;
  /** Milliseconds before it shows. */
  delay?: number;
}
