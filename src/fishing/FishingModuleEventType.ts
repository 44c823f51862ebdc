/** What `FishingModule` announces. */
export enum FishingModuleEventType {
  /** Anything in `info`. */
  InfoChanged = 0,
  /** The spirits that the player holds. */
  SpiritsChanged = 1,
  TacklesChanged = 2,
  /** Of a sale: the reward, which flies into the bar before it counts, and the price. */
  RewardHeld = 3,
  HandbookChanged = 4,
  JarLevelUp = 5,
  JarStateChanged = 6,
  JarStepChanged = 7,
  /** Another bait is in use. */
  BaitChanged = 8,
  /** With the code of the handbook's set. */
  SetActivated = 9,
  LogChanged = 10,
  MasterExpChanged = 11,
  MasterLevelChanged = 12,
  SwapListChanged = 13,
  /** A spirit was handed in for a bounty. */
  BountySubmitted = 14,
  AutoChanged = 15,
  /** The handbook announces it itself, with the tab that was tapped. */
  IslandSelected = 16,
  IslandRewardClaimed = 17,
  /** The player has looked at spirits that were new in the handbook. */
  HandbookSeen = 18,
  /** With the `FishingCatchState`. */
  CatchStateChanged = 19,
  /** With the code of the bait in use: there are more or fewer of it. */
  BaitCountChanged = 20,
  SoulPowerChanged = 21,
}
