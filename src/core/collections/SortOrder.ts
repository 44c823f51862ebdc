/** A comparison's result is multiplied by it. */
export enum SortOrder {
  /** Smaller first. */
  Upper = 1,
  Lower = -1,
}
