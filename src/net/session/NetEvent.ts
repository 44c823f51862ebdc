/** What the session announces. */
export enum NetEvent {
  Open = 0,
  Error = 1,
  Close = 2,
  /** With the arguments that came with the request. */
  Timeout = 3,
  /** After `Close` and `Error`, with a text for the client log. */
  Report = 4,
}
