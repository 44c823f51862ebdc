/** What `SoulCastModule` announces. The arguments of requests come back with their answers. */
export enum SoulCastModuleEventType {
  /** Of some hero's soul casting. */
  HeroesChanged = 0,
  InfoChanged = 1,
  /** The server told something unasked. */
  InfoPushed = 2,
  Loaded = 3,
  HeroSelected = 4,
  /** With whether it was a breakthrough, and the stage before it. */
  Cast = 5,
  /** With the stage of its realm, and the skill. */
  TalentChosen = 6,
  TalentsReset = 7,
  Refreshed = 8,
  /** By our clock the casting has had its time. */
  ProgressDue = 9,
  /** The window has shown the choice. */
  TalentShown = 11,
  AdWatched = 12,
  ItemsUsed = 13,
}
