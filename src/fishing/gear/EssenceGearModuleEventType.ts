/** What `EssenceGearModule` announces. */
export enum EssenceGearModuleEventType {
  /** With the `HeroEssence` that has changed; without one, any may have. */
  GearChanged = 0,
}
