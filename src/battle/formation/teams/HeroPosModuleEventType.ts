/** What `HeroPosModule` announces. */
export enum HeroPosModuleEventType {
  /** With the function, and then the arguments of the request that led to it. */
  FuncTeamChanged = 0,
  /** The teams are there, once after each login. */
  PosReady = 1,
}
