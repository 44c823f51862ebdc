/** What a link shared outside the game leads to. */
export enum ShareKind {
  None = 0,
  ApplyFriend = 1,
  Invite = 2,
  FriendHelp = 3,
  QQGift = 4,
}
