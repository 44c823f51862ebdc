/** What somebody is in a guild. Who has more may do more. */
export enum GuildPosition {
  None = 0,
  Member = 1,
  Elder = 5,
  ViceMaster = 9,
  Master = 10,
}

/** What has changed on the server. */
export enum GuildListKind {
  Zero = 0,
  /** Whether the player is in a guild, or the guild itself. */
  Base = 1,
  Member = 2,
  /** Who wants to come in. */
  Apply = 3,
  /** The player's own position. */
  Position = 4,
}

/** What can be done to a member, an applicant or a guild. */
export enum GuildOpKind {
  Zero = 0,
  AppointVice = 1,
  DismissVice = 2,
  TickOut = 3,
  /** The master's position goes to somebody else. */
  Transfer = 4,
  Quit = 5,
  /** At once, or when somebody approves. */
  Join = 6,
  CancelApply = 7,
  Approve = 8,
  ApproveAll = 9,
  Reject = 10,
  RejectAll = 11,
  Reserved = 12,
  AppointElder = 13,
  DismissElder = 14,
}

/** What the log tells of. */
export enum GuildLogKind {
  Zero = 0,
  Quit = 1,
  Join = 2,
  /** The daily sign-in. */
  Devote = 3,
  TickOut = 4,
}

/** How a guild comes by a piece of its banner. */
export enum FlagCondKind {
  None = 0,
  /** For a place in a ranking. */
  Rank = 1,
}
