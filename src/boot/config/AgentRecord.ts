import type { LanguageType } from '../../core/enums/LanguageType';

/** What the page, or the app around it, says of an installation. What it leaves out is filled in. */
export interface AgentRecord {
  centerUrl?: string;
  channel?: string;
  subChannel?: string;
  /** By which the configuration is asked for, when that is not the channel. */
  cfgChannel?: string;
  /** Part of what signs requests to the web services. */
  project?: string;
  /** Which host app it is, and so which adapter. */
  platformId?: number;
  /** The platform that players belong to. */
  PtId?: number | string;
  /** The host app logs players in. */
  sdkLogin?: boolean | 0 | 1;
  /** In place of what the login makes out by itself. */
  clientKind?: number;
  /** The login doesn't check what the host app says. */
  skipSdk?: 1;
  /** The app's own version. */
  version?: number | string;
  JSVer?: number | string;
  updateVer?: number | string;
  language?: LanguageType;
  switches?: Record<string, unknown>;
  /** In front of the addresses of single assets, for developers; and another server for them. */
  resBaseUrl?: string;
  remoteRoot?: string;
  /** A picture comes before everything else. */
  splash?: boolean;
  name?: string;
  IsDebug?: boolean;
  isHttps?: boolean;
}
