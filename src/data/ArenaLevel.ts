/** Zones of the cross-server contests. */
export enum ArenaLevel {
  Normal = 0,
  Master = 1,
  Peak = 2,
}
