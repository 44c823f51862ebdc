/** What has happened between a master and a spirit servant. Events and mails tell of it. */
export enum RecordKind {
  Interact = 1,
  Catch = 2,
  /** Another master has taken the servant, or tried to. */
  Seize = 3,
  Kind4 = 4,
  /** Somebody has fought for the servant's freedom. */
  AskHelp = 5,
  Rebel = 6,
  Release = 7,
}

/** Why a servant no longer works for the master. */
export enum WorkEndReason {
  /** The time was over. */
  WorkEnd = 0,
  /** Another master has taken the servant. */
  Rob = 1,
  Rebal = 2,
  /** Somebody has fought for the servant's freedom. */
  AskHelp = 3,
  Release = 4,
}

export enum PetMailStatus {
  Unread = 1,
  Read = 2,
}
