/** What a reset undoes. */
export enum HeroGradeKind {
  Level = 0,
  Star = 1,
}
