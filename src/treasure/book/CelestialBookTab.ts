export enum CelestialBookTab {
  /** Also where a book is activated. */
  upLevel = 0,
  refine = 1,
  upStar = 2,
}
