/** What `CanyonModule` announces. */
export enum CanyonModuleEventType {
  /** How the run stands. */
  InfoChanged = 0,
  HeroesChanged = 1,
  /** The line-up of a new run is there, and its first battle may be asked for. Comes after `HeroesChanged`. */
  HeroesPushed = 2,
  ChallengeStarted = 3,
  /** The player has chosen a talent. */
  BuffChosen = 4,
  /** A hero has left the line-up, or another one has taken its place. */
  HeroChanged = 5,
  /** The next battle may begin. */
  BattleOpened = 6,
  /** With the `CanyonClaimType`. */
  DropsClaimed = 7,
  Swept = 8,
  /** The last enemy has fallen: with what the wave brings, and where that one stood. */
  WaveCleared = 9,
  /** With the talent that the server has chosen, because the player didn't. */
  BuffAutoChosen = 10,
  /** Talents or offers have changed in another way than by a choice. */
  BuffsChanged = 11,
}
