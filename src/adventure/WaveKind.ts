/** What a wave is about. */
export enum WaveKind {
  Normal = 1,
  Boss = 2,
  CrystalTower = 3,
  Crystal = 4,
}
