/** What `HeroModule` announces. 9 to 15 are wishes of windows that the open team editor fulfils. */
export enum HeroModuleEventType {
  CollectionChanged = 0,
  HandbookRefresh = 1,
  /** Heroes came, went or changed. */
  HeroesChanged = 2,
  /** Of the main team. It also comes when a placed hero changed where it stands. */
  PositionsChanged = 3,
  /** Heroes and handbook are both there. */
  DataReady = 4,
  /** A hero came that the player didn't have, or one went. */
  RosterChanged = 5,
  /** With the arguments of the request. */
  HandbookChanged = 6,
  StarExpChanged = 7,
  /** With the place in the world and the text of the gain, which flies from there. */
  StarExpFly = 8,
  /** With the uuid: off the team, the level stays. */
  TakeOffHero = 9,
  /** With the uuid: off the team, and back to level 1. */
  RemoveHero = 10,
  /** With the uuid of the hero that leaves, then of the one that comes. */
  ReplaceHero = 11,
  /** With uuid, the hero it stood for and the new one. */
  SwapHero = 12,
  /** With the uuid: a hero outside of the edited team was tapped. */
  PickHero = 13,
  /** With the uuid and the one under which it joins the team. */
  MapHero = 14,
  MainTeamSaved = 15,
  /** The store still has the hero as it was. */
  Awakened = 16,
  /** With the answer. */
  HeroReset = 17,
  /** With the hero as it is now, as it was, and its soul casting. */
  BindDone = 18,
  /** With the hero as it would be, and the partner's uuid. */
  BindPreview = 19,
  /** With the same as `BindDone`. */
  UnbindDone = 20,
  /** The trials' data came, or the player has fought there. */
  TrialInfoReady = 21,
  /** With the id of the stage that the team is for. */
  TrialTeamSaved = 22,
  SpareEvent = 23,
  /** With the heroes that a conversion leads to. */
  ConvertResult = 24,
  /** With the push. */
  HandbookPushed = 25,
  /** `potentialGains` are new. The store still has the hero as it was. */
  PotentialGained = 26,
}
