/** What `MineClearanceModule` announces. */
export enum MineClearanceModuleEventType {
  /** The board may be another one altogether, or a hunt has just begun. */
  FloorEntered = 0,
  /** With its position: a cell was opened, or its box claimed. Others may have opened with it. */
  CellChanged = 1,
  HeroesUpdated = 2,
  /** Who may hunt is known. */
  PoolLoaded = 3,
}
