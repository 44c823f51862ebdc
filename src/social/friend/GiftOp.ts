/** What the player does with the hearts that friends give each other. */
export enum GiftOp {
  Zero = 0,
  /** Takes what one friend has given. */
  Receive = 1,
  /** Gives to one friend. */
  Give = 2,
  Op3 = 3,
  /** Both, with all friends. */
  OneKey = 4,
}

/** What friends give each other. */
export enum RewardType {
  Heart = 0,
  Type1 = 1,
}
