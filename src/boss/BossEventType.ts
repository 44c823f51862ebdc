/** What the boss events announce. */
export enum BossEventType {
  /** The player's record, their tries or whatever else the server keeps. */
  InfoChanged = 0,
  /** On `WorldBossModule`, during the battles of all events: with the unit's id and by how much its life has changed. */
  BossDamaged = 1,
}
