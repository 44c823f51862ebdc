/** What `ToyModule` announces. */
export enum ToyModuleEventType {
  /** What the player has, or who wears it. */
  Changed = 0,
  HandbookAdded = 1,
  /** With what was left with the request. */
  HandbookActivated = 2,
  /** With what was left with the request; before `Changed`. */
  WearChanged = 4,
  /** With what was left with the request; before `Changed`. */
  UpStarred = 5,
  /** With the answer, and what was left with the request. */
  SoulLevelUp = 6,
  /** With the answer, and what was left with the request. */
  SoulBreak = 7,
  /** With what the treasure would give back. */
  ResetPreview = 8,
  ResetDone = 9,
  /** With the answer, and what was left with the request. */
  Reforged = 10,
  /** With what the two treasures are now, if they can be found. */
  Exchanged = 11,
  /** With the answer, and what was left with the request. */
  AttrsCleared = 12,
  ReforgeHintChanged = 13,
  Refined = 14,
}
