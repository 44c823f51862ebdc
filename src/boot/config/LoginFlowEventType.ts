/** What the login announces. */
export enum LoginFlowEventType {
  /** With the state. */
  StateChanged = 0,
  NoServer = 1,
  ServerMaintenance = 2,
  /** The account has a server to play on. */
  AccountReady = 3,
  /** The game server has let the player in. */
  ServerEntered = 4,
  /** With everything that the player has. */
  LoginDone = 5,
  MainEntered = 6,
  AgreementAccepted = 7,
  /** Whatever came before the login is over. */
  ShowLoginScene = 8,
  StartPressed = 9,
}
