/** What an advert of the contest pays. */
export enum AdvAdRewardType {
  /** All attributes are raised for a time. */
  Attr = 1,
  /** What the stage brings in, several times at once. */
  Reward = 2,
  /** Stages bring in more for a time. */
  Profit = 3,
}
