/** 灵仆: what somebody is among masters and servants. */
export enum PetIdentity {
  /** Neither. */
  Tourist = 0,
  Master = 1,
  /** Serves somebody. */
  Pet = 2,
}
