/** What `DemonTowerModule` and `ProfTowerModule` announce. */
export enum TowerEventType {
  /** Floors, boxes, attempts, or that a fight has begun or is over. With the `FeatureId`s of the towers. */
  InfoUpdated = 0,
  /** The next battle has taken the place of the one before. */
  BattleStarted = 1,
}
