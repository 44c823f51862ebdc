export enum AssetLoadedEvent {
  /** With the error, if there was one. */
  Loaded = 0,
}
