export enum DecomposeModuleEventType {
  /** The things are gone, and what they were made of is there. */
  Done = 0,
  /** What they would bring: a list of `SEntity`. */
  Preview = 1,
}
