/** Windows that never stand open together wait for each other; of those that wait, the highest number opens first. */
export enum ViewGroupPriority {
  ActView = 0,
  HangupAnimPopup = 1,
  RewardFlyPopup = 2,
  BossStageResultPopup = 3,
  AdvEnrolReminderPopup = 5,
  StagePushResultPopup = 10,
  NoticePopup = 11,
  LoginHoldView = 999,
}
