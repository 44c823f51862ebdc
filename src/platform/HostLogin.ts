/** How the host's login ended. */
export interface HostLogin {
  /** 0 or a `DialogResult`. */
  resultCode: number;
  /** The only sign of a failure, since an error's `resultCode` is 0 as well. */
  err?: number | string;
  errMsg?: string;
  s_uid?: string;
  cch_id?: string;
  app_id?: string;
  /** Secret: the login server checks it. */
  hostToken?: string;
  ext?: string | object;
}
