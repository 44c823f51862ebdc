/** What `HighPVPModule` announces. */
export enum HighPVPModuleEventType {
  /** The server has told how the player stands. What else a window shows has to be asked for anew. */
  InfoChanged = 1,
  HiddenTeamsChanged = 2,
  /** `RecordsEntry`: whose records of which stage. */
  RecordsChanged = 3,
  ScheduleChanged = 4,
  /** `GroupRankEntry`: which group's ranking. */
  GroupRankChanged = 5,
  SelectionRankChanged = 6,
  SeasonHistoryChanged = 7,
  /** New numbers of likes, by player. */
  Liked = 8,
  BetInfoChanged = 9,
  RedPacketsChanged = 10,
  /** The main window shows the bracket, perhaps that of a certain stage. */
  ShowOverview = 11,
}
