/**
 * The numbers rank the levels by severity, so they can be compared with `<`.
 */
export enum LogLevel {
  log = 0,
  Warning = 1,
  Error = 2,
}
