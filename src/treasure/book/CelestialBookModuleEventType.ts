/** What `CelestialBookModule` announces. */
export enum CelestialBookModuleEventType {
  /** The books, who studies them, or what they share. */
  BooksChanged = 0,
  /** The player's own figure carries another one. */
  ShownBookChanged = 1,
}
