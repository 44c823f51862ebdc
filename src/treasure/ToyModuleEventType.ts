/**
 * What `ToyModule` announces. What was done to a treasure comes with the treasure as it was when the player asked for it,
 * and as it is now: it may have left its stack, or lie in one again.
 */
export enum ToyModuleEventType {
  /** What the player has, or who wears it. */
  Changed = 0,
  HandbookAdded = 1,
  HandbookActivated = 2,
  /** With the treasure as it was, and its hero; before `Changed`. */
  WearChanged = 4,
  /** Before `Changed`. */
  UpStarred = 5,
  SoulLevelUp = 6,
  SoulBreak = 7,
  /** With the treasure, and what it would give back. */
  ResetPreview = 8,
  ResetDone = 9,
  Reforged = 10,
  /** With both treasures as they were, and then as they are now. */
  Exchanged = 11,
  AttrsCleared = 12,
  ReforgeHintChanged = 13,
  /** With the slot, too. */
  Refined = 14,
}
