/** The web services, each of which may have a host of its own. */
export enum HostType {
  /** The configuration, notices. */
  Center = 0,
  ServerList = 1,
  Login = 2,
  Register = 3,
  Pay = 4,
  /** Redeem codes, phone numbers. */
  Service = 5,
  Extra = 6,
  /** Text checks, and what players report. */
  Report = 7,
}
