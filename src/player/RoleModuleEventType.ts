/** What `RoleModule` announces. Two of them come from `HeadFrameModule`. */
export enum RoleModuleEventType {
  ExpChanged = 0,
  LevelUp = 1,
  VipChanged = 2,
  VipLevelChanged = 3,
  /** With a `PlayerInfo`, and what the caller of `queryPlayer` gave for itself. */
  playerInfo = 4,
  /** With the list of `PlayerBrief`, and the caller's own. */
  PlayerBasesUpdated = 5,
  /** With `DetailQueryR`, and the caller's own. */
  PlayerDetailAnswered = 6,
  /** With `RelationQueryR`, and the caller's own. */
  RelationAnswered = 7,
  RelationsAnswered = 8,
  RoleInfoChanged = 9,
  /** A new day at the server. */
  DailyReset = 10,
  PowerChanged = 11,
  /** The server says that the role has a new level; with `LevelUpPush`. */
  LevelUpPopData = 12,
  /** With a `PlayerBrief`, and the caller's first own argument. */
  BaseAnswered = 13,
  BindStateChanged = 14,
  ConditionFlagChanged = 15,
  /** With `ConditionStats`. */
  ConditionStatsAnswered = 16,
  /** Of `HeadFrameModule`: the player has a new frame; with its id. */
  FrameIdChanged = 17,
  /** The player wears another frame. */
  FrameChanged = 18,
  /** Of `HeadFrameModule`: all frames have come anew. */
  FramesReplaced = 19,
}
