/** What `AbattoirModule` announces. */
export enum AbattoirEvent {
  SeasonChanged = 0,
  RunChanged = 1,
  DeckChanged = 2,
  EnemyChanged = 3,
  /** A run has begun or ended, or the player may begin another one: time to look at all of it anew. */
  StateRefresh = 4,
  /** With the battles. */
  RecordsArrived = 5,
  /** With the card. */
  HeroArrived = 6,
  /** With the arguments of whoever has chosen. */
  HeroChosen = 7,
  /** With the answer, and the arguments of whoever has asked. */
  SkillsSaved = 8,
}
