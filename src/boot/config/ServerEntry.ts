/** A game server, as the server list tells of it. */
export interface SentServer {
  id: number;
  /** Where its accounts are. */
  addr: string;
  port2: number;
  name: string;
  name2?: string;
  /** Of its group. */
  lname: string;
  status: ServerState;
  new?: boolean | 0 | 1;
  /** The server's number. */
  area: number;
  /** The platform that its players belong to, when it is another one. */
  pt_id?: number | string;
  /** What the player has there. */
  ownRole?: { power?: number; head: string; name: string };
  /** How many servers the group has. */
  groupTotal?: number | string;
}

/** The same with the names by which the game knows its fields. */
export interface ServerEntry extends SentServer {
  s_id: number;
  s_ip: string;
  sPort: number;
  s_name: string;
  altName: string;
  groupName: string;
  serverState: ServerState;
  isNew?: boolean | 0 | 1;
}

export enum ServerState {
  Full = 1,
  Smooth = 2,
  New = 3,
  Maintenance = 4,
  AlsoFull = 6,
}

/** One tab of the server list. */
export interface ServerGroup {
  name: string;
  /** 0 is the player's own; of the others the highest comes first. */
  index: number;
  list: ServerEntry[];
  allNum: number;
}
