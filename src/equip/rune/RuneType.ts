/** What `RuneModule` announces. */
export enum RuneType {
  /** Runes have come, gone or changed. */
  Update = 0,
  /** With the rune that a hero wears now, or null. */
  Wear = 1,
  /** The player has tapped a place for runes: its `RuneSlot`. */
  SlotSelect = 2,
  TakeOff = 3,
  /** A festival's window has let the player choose an attribute. */
  AttrPicked = 4,
  /** With the answer. Whoever takes its `reward` out credits it; else that is done at once. */
  Compose = 5,
  /** A window for composing has opened. */
  ComposeOpened = 6,
  /** The red dot for composing may have gone out, or be back. */
  ComposeDotChanged = 7,
}

/** After these the heroes' red dots may be others. */
export const runeDotEvents = [RuneType.Update, RuneType.Wear, RuneType.TakeOff, RuneType.ComposeDotChanged] as const;
