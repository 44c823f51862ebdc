import type { SentServer } from './ServerEntry';

/** How the web services answer the login. `success` is 0 when all went well; else `msg` says what went wrong. */
export interface RegisterAnswer {
  success: number;
  msg?: string;
}

export interface LoginAnswer extends RegisterAnswer {
  /** The account servers want it. */
  token?: string;
  /** The account, when it has another name there. */
  userId?: number | string;
  /** Orders want it. */
  payAccount?: string;
  /** The player's servers, the last one first; or when the first server opens, in seconds. */
  slist?: SentServer[] | { time: number };
}

export interface LatestServersAnswer {
  slist?: SentServer[];
}

/** What the operator has to say, mostly about servers that are being worked on. */
export interface MaintenanceAnswer {
  /** 1 when there is something to read. */
  status: number;
  notice?: string;
}
