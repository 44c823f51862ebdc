/** What `TaskModule` announces. Those of a kind of tasks come with the records that have changed. */
export enum TaskModuleEventType {
  DailyTasksUpdated = 0,
  AchieveTasksUpdated = 1,
  AchieveLevelUpdated = 2,
  /** The points of the day. */
  DailyInfoChanged = 3,
  WeeklyInfoChanged = 5,
  WeeklyTasksUpdated = 6,
  /** With the task, for each one. */
  TaskUpdated = 7,
  /** With the reward of a level: who listens has to credit it. */
  LevelRewardClaimed = 8,
  BountyTasksUpdated = 9,
  GearTasksUpdated = 10,
  LevelTasksUpdated = 11,
}
