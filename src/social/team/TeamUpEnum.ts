/** What players join forces for. Somebody has at most one team of each type. */
export enum TeamUpType {
  /** None in particular. */
  Zero = 0,
  /** Bosses, floor by floor. */
  TeamChallenge = 1,
  /** A score that all add to. */
  TeamGoal = 2,
  /** More for each of them while they are away. */
  TeamIdle = 3,
  Spare4 = 4,
}

/** How many a team has room for. */
export const placesOf = (type: TeamUpType): number => (type === TeamUpType.TeamChallenge ? 3 : 5);

/** What the player is in the team of a type. */
export enum TeamRole {
  captain = 1,
  member = 2,
  unTeam = 3,
}

/** What a list of teams is for. */
export enum TeamListKind {
  /** To choose one and apply. */
  Browse = 1,
  /** To answer their invitations. */
  Invited = 2,
}

/** Among whom the player looks for somebody to invite. */
export enum InviteSource {
  friend = 1,
  union = 2,
}
