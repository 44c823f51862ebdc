/** What `FormationModule` announces. */
export enum FormationModuleEventType {
  /** Who stands in some team. */
  TeamsChanged = 0,
  /** Which team some function uses. Comes before the other. */
  FuncTeamChanged = 1,
}
