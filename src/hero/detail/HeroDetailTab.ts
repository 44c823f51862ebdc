/** Tabs of a hero's windows. */
export enum HeroDetailTab {
  UpLevel = 0,
  Equip = 1,
  /** Or the hero's potential, once it has all of its stars. */
  UpStar = 2,
  /** Its skins. */
  Rune = 3,
}
