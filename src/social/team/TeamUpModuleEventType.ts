/** What `TeamUpModule` announces, with the type of the team if nothing else is said. */
export enum TeamUpModuleEventType {
  TeamCreated = 0,
  /** Who is in it, or how far it has come. */
  MyTeamChanged = 1,
  /** With the teams that look for members. */
  TeamListLoaded = 2,
  /** Who wants to come into the player's team. */
  ApplyListChanged = 3,
  /** Which teams want the player. */
  InviteListChanged = 4,
  /** Which teams the player has applied to. */
  AppliedChanged = 5,
  FriendCandidatesLoaded = 6,
  UnionCandidatesLoaded = 7,
  /** Applications were too old and are gone. */
  ApplyExpired = 8,
  /** With the battle type: the activity's window shows it. */
  BattleOpen = 9,
  /** With the battle type: no other one waits. */
  BattleClosed = 10,
}
