/** The lists of tasks that the server keeps. */
export enum TaskKind {
  Zero = 0,
  Daily = 2,
  Week = 3,
  FishBounty = 4,
  FishLevel = 6,
  FishGear = 7,
  SoulCast = 8,
  Achievement = 11,
}

/** What a task asks for. The server counts it; these mean something to the client too. */
export enum TaskCondition {
  /** The task's button shares the game. */
  Share = 801,
  AddDesktop = 1100,
  CommunityTime = 1106,
  CommunityPublish = 1107,
  CommunityLike = 1108,
  CommunityEnter = 1109,
  CommunityComment = 1110,
  CommunitySidebar = 1127,
  /** A spirit of the kind that the target names. */
  SubmitFishKind = 2000,
  SubmitFish = 2001,
}

/** Of the task window. */
export enum TaskTab {
  None = 0,
  DailyTab = 1,
  AchieveTab = 2,
  WeeklyTab = 3,
}

export enum TaskBoxState {
  NotReached = 0,
  /** Can be opened. */
  Achieve = 1,
  /** Was opened. */
  Geted = 2,
}
