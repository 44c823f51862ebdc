/** What `RiskModule` announces. The numbers between belong to nothing. */
export enum RiskModuleEventType {
  /** The function buttons have to be laid out again. */
  StageInfoSet = 0,
  /** The player's data is there, after the login or a reconnection. */
  Inited = 1,
  BattleAdded = 2,
  BattleOpen = 3,
  BattleClose = 4,
  /** Of the income. */
  InfoChanged = 5,
  /** Each wave too, not only each stage. The functions that it opens are open by now. */
  StageChanged = 6,
  /** Of the running boost. */
  HangupChanged = 7,
  /** The player has not touched the battle for a while. */
  IdleNotice = 9,
  /** With (1, amount) what the battle brings in, with (0) that it is over. */
  CoinFly = 10,
  /** The player got their first item for a boost, or used up the last one. */
  BoostItemChanged = 11,
  /** The advert for a boost has paid. */
  BoostAdDone = 13,
  /** Of activities, which may have buttons on the main screen. */
  ActDataReady = 14,
}
