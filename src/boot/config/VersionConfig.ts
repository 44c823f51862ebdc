/** How the centre answers when a client asks what holds for its version. */
export interface VersionAnswer {
  data?: VersionConfig;
}

export interface VersionConfig {
  /** Scrambled JSON: the switches, each as "name:value". */
  cfg?: string;
  /** Of the resources that an installed app should load. */
  upVer?: number | string;
  /** Of the package of translated texts; -1 for none. */
  tabVer?: number | string;
  /** The platform that the players belong to. */
  pid?: number | string;
  /** The web services, all at one address, another one, and the address of further ones. */
  ser?: string;
  serAlt?: string;
  serExtra?: string;
  JSVer?: number | string;
}
