/** What the account manager announces. */
export enum AgentEventType {
  /** With the configuration. */
  ConfigLoaded = 0,
  /** With the account. */
  RegisterOk = 1,
  /** With the account and the reason. */
  RegisterFail = 2,
  /** With the account. */
  AccountLoginOk = 3,
  WaitOpen = 4,
  /** With the reason and the account. */
  AccountLoginFail = 5,
  RoleLoginOk = 6,
  /** Of the server that keeps the accounts; with `ServerFailure`. */
  AccountServerFail = 7,
  EnterGameOk = 8,
  /** With `ServerFailure`. */
  GameServerFail = 9,
  ServerListEmpty = 10,
  ServerListGrouped = 11,
  /** With the server. */
  CurrentServerChanged = 12,
  /** With the servers. */
  ServerListRefreshed = 13,
}

/** Empty when the connection failed. */
export interface ServerFailure {
  /** The server refused. */
  errorCode?: number;
  failReason?: string;
}

/** A `failReason`: the account server doesn't answer the login. The player may choose another one. */
export const LOGIN_TIMEOUT = '登录超时';
