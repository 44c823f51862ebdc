/** Announced by `StoryMgr`, with the story's id. */
export enum StoryEventType {
  StoryStart = 0,
  /** Told, skipped or broken off: it always comes. */
  StoryEnd = 2,
}
