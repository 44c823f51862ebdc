/** What the session announces. */
export enum NetEvent {
  Open = 0,
  Error = 1,
  Close = 2,
  /** With the arguments that came with the request. */
  Timeout = 3,
  /** After `Close` and `Error`, with a text for the client log. */
  Report = 4,
  /** After the time-out of a request that may have changed what the player has. With the time when it was sent. */
  Lost = 5,
  /** Its answer came after all, and was delivered like any other. */
  Found = 6,
}
