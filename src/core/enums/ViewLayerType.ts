/** A later layer is drawn above an earlier one. */
export enum ViewLayerType {
  /** One full-screen view at a time. */
  Screen = 0,
  Battle = 1,
  Menu = 2,
  /** Ordinary windows and pop-ups. */
  Window = 3,
  Guide = 4,
  Story = 5,
  ExtGame = 6,
  Tooltip = 7,
  Loading = 8,
  PopTip = 9,
  Post = 10,
  GM = 11,
  Top = 12,
}
