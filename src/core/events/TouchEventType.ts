/** Events of buttons and of the dark backdrop behind pop-ups. The touch itself comes with the first four. */
export enum TouchEventType {
  Click = 0,
  TouchEnd = 1,
  TouchStart = 2,
  /** Not sent when the cancelled press counts as a click. */
  TouchCancel = 3,
  /** The backdrop has appeared. */
  ShowDone = 4,
  /** The backdrop has gone. */
  HideDone = 5,
}
