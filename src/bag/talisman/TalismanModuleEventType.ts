export enum TalismanModuleEventType {
  InfoChanged = 0,
  /** A milestone's box was tapped, with its place in the list. */
  BoxClicked = 1,
}
