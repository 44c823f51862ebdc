/** What `ActModule` announces, of its own or for the windows of activities: these emit some of them to their hall. */
export enum ActModuleEventType {
  /** With the activity's id. */
  InfoUpdated = 0,
  InfoListChanged = 1,
  /** With the activity's id and the data before. */
  DataUpdated = 2,
  /** With [the `ActRequest`] and the answer. The window that sent it, or `ActModule`, has credited what it brings. */
  ActionResult = 3,
  /** An offer may be shown now. */
  PopQueued = 4,
  /** With a `HallTopStyle`. */
  TopBarMode = 5,
  /** The hall has to list its activities anew. */
  HallRefresh = 6,
  /** With whether the hall keeps all touches away. */
  ShowHallNode = 7,
  /** The same while a game runs, which a touch then tells the player. */
  ShowGameGuard = 8,
  /** With the id of the activity whose currencies the hall shows now. */
  HallTopBarChanged = 9,
  /** With [the `ActRequest`]: the server has said no, or nothing, and the player has been told. */
  ActionRefused = 10,
}
