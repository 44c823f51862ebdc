/** The tabs of the friends' window. */
export enum FriendTab {
  Friend = 0,
  /** Tributes */
  Can = 1,
  /** Spirit servants */
  Pet = 2,
  Recommend = 3,
  Request = 4,
  /** The player's friends at the host. */
  WxGame = 5,
}
