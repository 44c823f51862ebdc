/** Told by the view manager, with the view's name. */
export enum ViewEventType {
  /** Also with the layer. */
  Open = 0,
  Close = 1,
  /** The nodes are there and appear now. Also with the layer. */
  Shown = 2,
  /** The opening's animation is over. */
  Loaded = 3,
  /** The closing's animation begins. */
  Closing = 4,
  /** The screen layer shows another view. */
  ScreenChanged = 5,
}
