/** The bundle of the data tables. */
export const TABLE_BUNDLE = 'btab';

/** Its folders: what the login needs, and the rest. */
export enum TablePart {
  Login = 'login',
  Config = 'config',
}
