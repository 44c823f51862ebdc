/** What `SDKMgr` announces, with what the host said. */
export enum SDKEventType {
  /** With a `HostLogin`. */
  LoginCB = 1,
  LogoutCB = 2,
  PayCB = 3,
  /** With the reason. */
  LoginFail = 5,
  /** A game of the host's own was played: whether it was won, and its level. */
  XYXCB = 6,
  /** The player has reached something that the host celebrates. */
  NativeNotice = 7,
  /** Adverts can be shown. */
  AdLoad = 8,
  /** With the `AdRequest` whose reward is due. */
  AdReward = 9,
}

/** What `NativeNotice` is about. */
export enum HeroNoticeKind {
  First = 1,
  Second = 2,
}
