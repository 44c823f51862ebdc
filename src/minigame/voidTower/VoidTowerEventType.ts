/** What `VoidTowerModule` tells. */
export enum VoidTowerEventType {
  /** The server has said how far the player is. */
  LevelChanged = 0,
  /** The device has another best score. */
  ScoreChanged = 1,
}
