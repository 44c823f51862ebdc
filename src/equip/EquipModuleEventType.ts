/** What `EquipModule` announces. */
export enum EquipModuleEventType {
  /** Pieces have come or are other than before. */
  EquipChanged = 0,
}
