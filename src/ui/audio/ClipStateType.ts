/** What sounds tell. */
export enum ClipStateType {
  /** The clip of an `AudioClipPlayer` is there. */
  Loaded = 7,
  /** It has played to its end, or could not be loaded. */
  Ended = 8,
  /** The device should vibrate. */
  Vibrate = 9,
}
