/** What the game asks of its host by `sdk.cmd`. Features have further kinds of their own. */
export enum CmdType {
  /** The player's data, after a new level. */
  RoleData = 'RoleData',
  /** The same at other times. */
  ReportRole = 'ReportRole',
  /** The answer brings the player's picture at the host. */
  AvatarSync = 'AvatarSync',
  /** The host's own button for that picture, at `pos`, or gone with `close`. */
  AvatarButton = 'AvatarButton',
  /** Keeps the game among the player's favourites; with the sub type "check" only asks whether it is there. */
  Collect = 'Collect',
  CollectStep1 = 'CollectStep1',
  CollectStep2 = 'CollectStep2',
  CollectStep3 = 'CollectStep3',
  ExitGame = 'ExitGame',
  PhoneBind = 'PhoneBind',
  CustomerService = 'CustomerService',
  /** The main screen stands. */
  GameReady = 'GameReady',
  RPay = 'RPay',
  /** Whether the player qualifies for the host's privileges. */
  RoleReport = 'RoleReport',
  /** "start", "stop", "share" or "abort" */
  Record = 'Record',
}

export interface HostCommand {
  kind: string;
  subType?: string;
  data?: unknown;
  [field: string]: unknown;
}

/** Both what hosts answer and what they tell by themselves. */
export interface HostMessage {
  kind?: string;
  subType?: string;
  /** "success" or "fail", or a number. */
  status?: string | number;
  code?: number;
  msg?: string;
  data?: unknown;
  [field: string]: unknown;
}
