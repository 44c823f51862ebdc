/** What `GuildModule` announces, and what the cells of its lists announce on it. */
export enum GuildModuleEventType {
  /** The skills that the player has learnt in the guild. */
  SkillInfoLoaded = 0,
  /** After `SelfChanged` and `GuildInfoChanged`. */
  BaseInfoLoaded = 1,
  GuildListLoaded = 2,
  AppliedListLoaded = 3,
  GuildCreated = 4,
  /** With the answer. */
  SearchResult = 5,
  /** With the request. */
  SkillChanged = 6,
  SkillsReset = 7,
  MemberListLoaded = 8,
  ApplyListLoaded = 9,
  NoticeChanged = 10,
  GuildRenamed = 11,
  JoinSettingChanged = 12,
  FlagChanged = 13,
  MemberKicked = 16,
  QuitSucceeded = 18,
  ApplySent = 19,
  ApplyCancelled = 20,
  ApplicationApproved = 21,
  AllApplicationsApproved = 22,
  ApplicationRejected = 23,
  AllApplicationsRejected = 24,
  SignedIn = 25,
  LogsChanged = 26,
  MembersChanged = 27,
  GuildInfoChanged = 28,
  SelfChanged = 29,
  /** The player has quit or was expelled: the guild's windows are closed. */
  LeftGuild = 30,
  /** With the cell. */
  SkillItemClicked = 31,
  /** With the cell. */
  GuildItemClicked = 32,
  /** With the cell. */
  MemberOpClicked = 33,
  BossInfoChanged = 34,
  BossRecordChanged = 35,
  /** With the reward. */
  BossChallenged = 36,
  /** With the members of another guild. */
  GuildMembersLoaded = 37,
  /** With the answer. */
  GuildDetailLoaded = 38,
  /** With the cell's data. */
  FlagBgSelected = 39,
  /** With the cell's data. */
  FlagIconSelected = 40,
}
