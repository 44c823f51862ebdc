import type { AdRequest } from '../AdPlacement';
import type { HostCommand, HostMessage } from '../CmdType';

/** What a page that hosts the game offers it. */
export interface WebBridge {
  /** Set by the game: the page's own messages go there. */
  callJS?: (name: string, args: [HostMessage, ...unknown[]]) => void;

  login?(done: (answer: WebLogin) => void): void;
  resetSession?(): void;
  pay?(order: object): void;
  share?(data: object | undefined, done: () => void): void;
  shareExt?(data: object, done: () => void): void;
  cmd?(message: HostCommand, callback?: (answer: HostMessage) => void): void;
  loadAd?(request: { data: AdRequest; info: object }): void;
}

export interface WebLogin {
  err?: number | string;
  errMsg?: string;
  cch_id?: string;
  app_id?: string;
  openid?: string | number;
  token?: string;
  ext?: string | object;
  /** The page allows no payments. */
  payClosed?: boolean;
  /** Goes into every order. */
  loginExt?: object;
}
