/** Elements as the servers number them. Heroes have a race instead, see HeroRace. */
export enum ElementKind {
  Fire = 1,
  Water = 2,
  Soil = 3,
  Wind = 4,
  None = 5,
}
