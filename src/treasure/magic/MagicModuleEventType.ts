/** What `MagicModule` announces. */
export enum MagicModuleEventType {
  /** Weapons have come, gone or changed. */
  WeaponsChanged = 0,
  /** Somebody wears another one, or none. */
  WearChanged = 1,
  /** Those that only serve as material. */
  MaterialsChanged = 2,
  /** A star of the handbook was activated: with the arguments of the request. */
  HandbookChanged = 3,
  // Soul casting, each with its answer and the arguments of the request.
  SoulLevelUp = 4,
  SoulSectionBreak = 5,
  SoulRealmBreak = 6,
  SoulResetDone = 7,
  /** With what a reset would give back, and the arguments of the request. */
  SoulResetPreview = 8,
}
